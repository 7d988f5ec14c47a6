import { OfferType } from '@rewards/config/RewardsConstants';
import { t } from '@/i18n/translate';
import type { AdCardRecord } from '@/services/records/adCards';
import { commaSeparatedString } from '@/services/sharedHelpers';
import { isOffer } from './detailParams';

export type OfferBranch = { branch?: { locationName?: string } };

/** "1,200 QAR" and, apart from it, the period, such as "/Month". A price of 0 is a price. */
export function priceTexts({ price, price_measure }: Pick<AdCardRecord, 'price' | 'price_measure'>) {
  const digits = String(price ?? '').trim();
  if (!digits) return undefined;
  const number = commaSeparatedString(digits);
  // Some sellers write words where the price belongs.
  if (number === 'NaN') return { amount: digits };
  const [unit, ...periods] = (price_measure ?? '').split('/').map((part) => part.trim());
  const period = periods.at(-1);
  // Servers name the currency in English alone.
  const currency = unit && unit !== 'QAR' ? unit : t('common:currency');
  return { amount: `${number} ${currency}`, period: period && `/${period}` };
}

/** What an offer without a price of its own shows in its place. */
export function offerPrice({ isMultiItems, offerType, voucherPrice }: AdCardRecord) {
  if (isMultiItems) return t('rewardDetail:multipleItems');
  return offerType?.id === OfferType.VOUCHER ? priceTexts({ price: voucherPrice })?.amount : undefined;
}

/** Words in the place of a price: those of the seller, or what an offer without a price comes to. */
export const priceWords = (card: AdCardRecord) =>
  card.price_visibility || (isOffer(card) && String(card.price ?? '') === '' ? offerPrice(card) : '') || '';

/** "20% Discount", or the offer's kind alone. */
export function offerKind({ offerType, discountPercentage }: AdCardRecord) {
  const name = offerType?.name ?? '';
  return offerType?.id === OfferType.DISCOUNT && discountPercentage ? `${discountPercentage}% ${name}` : name;
}

/** The first two branches by name, and how many there are beyond them. */
export function formattedLocationNames(branches: readonly OfferBranch[] = []) {
  const names = branches.map(({ branch }) => branch?.locationName ?? '');
  const shown = names.slice(0, 2).join(', ');
  return names.length > 2 ? `${shown} +${names.length - 2}` : shown;
}
