import type { AdListKind } from '@/config/CommonEnums';
import { t } from '@/i18n/translate';
import type { SellerAdsQuery } from '@/navigation/params';

export const getEmptyListMessage = (
  listingName: AdListKind,
  { sellerAdsList, sellerName = '' }: SellerAdsQuery = {},
) =>
  sellerAdsList
    ? t('myAdScreen:sellerEmptyList', { seller: sellerName })
    : t('myAdScreen:myAdsEmptyList', { ads: t(`myAdScreen:${listingName === 'seller' ? 'active' : listingName}`) });
