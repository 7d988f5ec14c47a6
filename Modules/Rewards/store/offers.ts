import { t } from '@/i18n/translate';
import type { Id } from '@/services/records';
import type { SentOffer } from '@/services/replies';
import { OfferType } from '../config/RewardsConstants';

type OfferPrice = Pick<SentOffer, 'offerType' | 'isMultiItems' | 'voucherPrice' | 'discountPrice'> & {
  price?: Id | null;
};

/** The price as text, and what stands in its place when an offer covers several items. */
export function getOfferPrice({ offerType, isMultiItems, price, voucherPrice, discountPrice }: OfferPrice) {
  if (isMultiItems) return { priceText: '', priceVisibility: t('rewardsCommon:multipleItems') };
  const prices: Partial<Record<number, Id | null>> = {
    [OfferType.VOUCHER]: voucherPrice,
    [OfferType.DISCOUNT]: discountPrice,
  };
  const type = offerType?.id ?? 0;
  return { priceText: String((type in prices ? prices[type] : price) ?? ''), priceVisibility: '' };
}
