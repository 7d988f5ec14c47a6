import type { AdCardRecord } from '@/services/records/adCards';
import type { AdCardProps } from './AdCard';
import { CardTag } from './CardTag';
import { getPriceOverride } from './cardTexts';
import { PriceRow } from './PriceRow';

export const PropertyStatusTag = ({ card }: { card: AdCardProps }) => (
  <CardTag
    categoryname={card.zelNextCategory}
    categoryId={card.propertyCategoryId}
    isReadyToMove={card.readyToMove}
    isSearchResults={card.isSearchResults}
  />
);

/** The price of an ad, or the text that replaces it, followed by a job's employment type. */
export function WideCardPrice({ card }: { card: AdCardRecord }) {
  const priceOverride = getPriceOverride(card);
  return (
    <PriceRow
      isPriceVisible={!!priceOverride}
      price={card.price}
      price_measure={card.price_measure}
      price_visibility={priceOverride}
      employment_type={card.employment_type}
      employmentStyleProps={{ small: true, bold: true }}
    />
  );
}
