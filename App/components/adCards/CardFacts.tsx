import type { AdCardRecord } from '@/services/records/adCards';
import type { AdCardProps } from './AdCard';
import { CardTag } from './CardTag';
import { priceWords } from './cardTexts';
import { PriceRow } from './PriceRow';

// What cards of every layout tell of their ad in the same way.

export const HomeTag = ({ card }: { card: AdCardProps }) => (
  <CardTag
    categoryname={card.zelNextCategory}
    categoryId={card.propertyCategoryId}
    isReadyToMove={card.readyToMove}
    isSearchResults={card.isSearchResults}
  />
);

/** The price, or what kind of work a job is. */
export function WidePrice({ card }: { card: AdCardRecord }) {
  const words = priceWords(card);
  return (
    <PriceRow
      isPriceVisible={!!words}
      price={card.price}
      price_measure={card.price_measure}
      price_visibility={words}
      employment_type={card.employment_type}
      employmentStyleProps={{ small: true, bold: true }}
    />
  );
}
