import { t } from '@/i18n/translate';
import type { SentOffer } from '@/services/records/offers';
import type { Id } from '@/services/records/readers';
import { OfferType } from '../config/RewardsConstants';

type OfferPrice = Pick<SentOffer, 'offerType' | 'isMultiItems' | 'voucherPrice' | 'discountPrice'> & {
  price?: Id;
};

/** The price as text, and what stands in its place when an offer covers several items. */
export function getOfferPrice({ offerType, isMultiItems, price, voucherPrice, discountPrice }: OfferPrice) {
  if (isMultiItems) return { priceText: '', priceVisibility: t('rewardsCommon:multipleItems') };
  const prices: Partial<Record<number, Id>> = {
    [OfferType.VOUCHER]: voucherPrice,
    [OfferType.DISCOUNT]: discountPrice,
  };
  const type = offerType?.id ?? 0;
  return { priceText: String((type in prices ? prices[type] : price) ?? ''), priceVisibility: '' };
}
