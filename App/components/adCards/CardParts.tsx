import type { AdCardRecord } from '@/services/records/adCards';
import type { AdCardProps } from './AdCard';
import { CardTag } from './CardTag';
import { getTextInsteadOfPrice } from './cardTexts';
import { PriceRow } from './PriceRow';

export const ReadyToMoveTag = ({ card }: { card: AdCardProps }) => (
  <CardTag
    categoryname={card.zelNextCategory}
    categoryId={card.propertyCategoryId}
    isReadyToMove={card.readyToMove}
    isSearchResults={card.isSearchResults}
  />
);

/** The price of an ad, or a text such as "Price on request", and the employment type of a job. */
export function CardPriceRow({ card }: { card: AdCardRecord }) {
  const textInsteadOfPrice = getTextInsteadOfPrice(card);
  return (
    <PriceRow
      // If `isPriceVisible` is true, `PriceRow` replaces the price with the text in `price_visibility`.
      isPriceVisible={!!textInsteadOfPrice}
      price={card.price}
      price_measure={card.price_measure}
      price_visibility={textInsteadOfPrice}
      employment_type={card.employment_type}
      employmentStyleProps={{ small: true, bold: true }}
    />
  );
}
