import { t } from '@/i18n/translate';
import type { Sent } from '@/services/replies';
import { OfferType } from '../config/RewardsConstants';

/** How an offer names its price. */
export type OfferPrice = Sent<{
  offerType: { id: number; name?: string };
  isMultiItems: boolean;
  price: number;
  voucherPrice: number;
  discountPrice: number;
}>;

/** The price as text, and what stands in its place when an offer covers several items. */
export function getOfferPrice({ offerType, isMultiItems, price, voucherPrice, discountPrice }: OfferPrice) {
  if (isMultiItems) return { priceText: '', priceVisibility: t('rewardsCommon:multipleItems') };
  const prices: Partial<Record<number, number | null>> = {
    [OfferType.VOUCHER]: voucherPrice,
    [OfferType.DISCOUNT]: discountPrice,
  };
  const type = offerType?.id ?? 0;
  return { priceText: String((type in prices ? prices[type] : price) ?? ''), priceVisibility: '' };
}
