import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { CardCarousel } from '@/components/CardCarousel';
import type { AdListKind } from '@/config/CommonEnums';
import type { AdCardRecord } from '@/services/records/adCards';
import { Alignment } from '@/theme/alignment';
import { AdCard } from './AdCard';

type Props = {
  ads: readonly AdCardRecord[];
  hideFavourite?: boolean;
  listingName?: AdListKind;
  onEndReached?: () => void;
  footer?: ReactNode;
};

const CARD_WIDTH_WITH_GAP = 150;

export const AdCarousel = ({ ads, hideFavourite, listingName, onEndReached, footer }: Props) => (
  <CardCarousel
    count={ads.length}
    cardWidthWithGap={CARD_WIDTH_WITH_GAP}
    onEndReached={onEndReached}
    footer={footer}
    style={Alignment.PLmedium}
  >
    {(index) => {
      const ad = ads[index]!;
      return (
        <AdCard
          {...ad}
          key={`${ad.zelNextCategory} ${ad.id}`}
          hideFavourite={hideFavourite}
          listingName={listingName}
          isFeaturedRowItem
          cardStyle={styles.card}
          textContainer={styles.texts}
        />
      );
    }}
  </CardCarousel>
);

const styles = StyleSheet.create({
  card: { backgroundColor: 'transparent', boxShadow: 'none', marginRight: CARD_WIDTH_WITH_GAP - 140 },
  // Aligns the texts with the picture, since the card has no visible edge.
  texts: { paddingHorizontal: 0 },
});
