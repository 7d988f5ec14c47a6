import type { ListingName } from '@/config/CommonEnums';
import { t } from '@/i18n/translate';
import type { SellerDescriptor } from '@/navigation/params';

export const emptyText = (listingName: ListingName, { sellerAdsList, sellerName = '' }: SellerDescriptor = {}) =>
  sellerAdsList
    ? t('myAdScreen:sellerEmptyList', { seller: sellerName })
    : t('myAdScreen:myAdsEmptyList', { ads: t(`myAdScreen:${listingName === 'seller' ? 'active' : listingName}`) });
