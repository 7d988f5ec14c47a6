import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { CardStrip } from '@/components/CardStrip';
import type { ListingName } from '@/config/CommonEnums';
import type { AdCardRecord } from '@/services/records/adCards';
import { Alignment } from '@/theme/alignment';
import { AdCard } from './AdCard';

type Props = {
  ads: readonly AdCardRecord[];
  hideFavourite?: boolean;
  /** The list that the cards stand in; the ad's page gets to know it. */
  listingName?: ListingName;
  onEndReached?: () => void;
  /** Stands behind the last card. */
  footer?: ReactNode;
};

/** The width of a small card with the space after it. */
const CARD = 150;

/** Small cards on the page's own ground, in a row that scrolls sideways. */
export const AdStrip = ({ ads, hideFavourite, listingName, onEndReached, footer }: Props) => (
  <CardStrip count={ads.length} extent={CARD} onEndReached={onEndReached} footer={footer} style={Alignment.PLmedium}>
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
  </CardStrip>
);

const styles = StyleSheet.create({
  card: { backgroundColor: 'transparent', boxShadow: 'none', marginRight: CARD - 140 },
  // Without a card around it a text needs no inset: it starts where its picture does.
  texts: { paddingHorizontal: 0 },
});
