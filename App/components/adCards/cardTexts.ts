import { OfferType } from '@rewards/config/RewardsConstants';
import { t } from '@/i18n/translate';
import type { AdCardRecord } from '@/services/records/adCards';
import { commaSeparatedString } from '@/services/sharedHelpers';
import { isRewardsOffer } from './detailParams';

export type CardBranch = { branch?: { locationName?: string } };

/**
 * Splits a price into the amount ("1,200 QAR") and the period ("/Month"). Returns `undefined` if the ad has no price; 0
 * is a valid price.
 */
export function getPriceParts({ price, price_measure }: Pick<AdCardRecord, 'price' | 'price_measure'>) {
  const priceText = String(price ?? '').trim();
  if (!priceText) return undefined;
  const formattedNumber = commaSeparatedString(priceText);
  // Some sellers enter a text such as "Make an offer" as the price.
  if (formattedNumber === 'NaN') return { amount: priceText };
  // The measure consists of a currency and an optional period, such as "QAR / Month".
  const [unit, ...periods] = (price_measure ?? '').split('/').map((part) => part.trim());
  const period = periods.at(-1);
  // Back ends send "QAR" in both languages, so the app translates it.
  const currency = unit && unit !== 'QAR' ? unit : t('common:currency');
  return { amount: `${formattedNumber} ${currency}`, period: period && `/${period}` };
}

/** Price text for an offer without a `price`: "Multiple Items", or the price of its voucher. */
export function formatOfferPrice({ isMultiItems, offerType, voucherPrice }: AdCardRecord) {
  if (isMultiItems) return t('rewardDetail:multipleItems');
  return offerType?.id === OfferType.VOUCHER ? getPriceParts({ price: voucherPrice })?.amount : undefined;
}

/** Returns a text such as "Price on request", or an empty string if the card shows the price. */
export function getTextInsteadOfPrice(card: AdCardRecord) {
  if (card.price_visibility) return card.price_visibility;
  const hasPrice = String(card.price ?? '') !== '';
  return isRewardsOffer(card) && !hasPrice ? (formatOfferPrice(card) ?? '') : '';
}

/** "20% Discount" for discounts, otherwise the name of the offer's type. */
export function formatOfferType({ offerType, discountPercentage }: AdCardRecord) {
  const name = offerType?.name ?? '';
  return offerType?.id === OfferType.DISCOUNT && discountPercentage ? `${discountPercentage}% ${name}` : name;
}

/** Names of the first two branches and the number of the others, as in "Doha, Al Wakra +3". */
export function formattedLocationNames(branches: readonly CardBranch[] = []) {
  const names = branches.map(({ branch }) => branch?.locationName ?? '');
  const firstNames = names.slice(0, 2).join(', ');
  return names.length > 2 ? `${firstNames} +${names.length - 2}` : firstNames;
}
