import { memo } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { isDeepEqual } from '@/store/selectors/isDeepEqual';
import type { AdCardProps } from './AdCard';
import { CardFrame } from './CardFrame';
import { CardPriceRow, ReadyToMoveTag } from './CardParts';
import { CardPictures } from './CardPictures';
import { CardTextLine } from './CardTextLine';
import { CardTitle } from './CardTitle';
import { formatOfferType, formattedLocationNames } from './cardTexts';
import { isRewardsOffer } from './detailParams';
import { PromotedText } from './PromotedText';

const HORIZONTAL_MARGINS = 30;

/** Full-width card of an ad, with large pictures to swipe through and few details. */
export const AdSwipeCard = memo(function AdSwipeCard(card: AdCardProps) {
  const { width } = useWindowDimensions();
  const picturesHeight = width * 0.75;
  const isOffer = isRewardsOffer(card);
  return (
    <CardFrame card={card} style={{ minHeight: width * 0.9 }} picturesStyle={{ height: picturesHeight }}>
      <CardPictures
        card={card}
        swiperWidth={width - HORIZONTAL_MARGINS}
        style={[styles.pictures, { height: picturesHeight }]}
      />
      <PromotedText labels={card.labels} />
      <View style={styles.texts}>
        <CardTitle>{card.title}</CardTitle>
        <ReadyToMoveTag card={card} />
        {isOffer && <CardTextLine>{formatOfferType(card)}</CardTextLine>}
        <View style={styles.bottom}>
          <CardPriceRow card={card} />
          {isOffer && <CardTextLine style={styles.branches}>{formattedLocationNames(card.offerBranches)}</CardTextLine>}
        </View>
      </View>
    </CardFrame>
  );
}, isDeepEqual);

const styles = StyleSheet.create({
  pictures: { borderTopLeftRadius: 8, borderTopRightRadius: 8, overflow: 'hidden' },
  texts: { flex: 1, gap: 4, paddingHorizontal: 10, paddingTop: 10, paddingBottom: 10 },
  bottom: { flexDirection: 'row', alignItems: 'baseline', justifyContent: 'space-between', columnGap: 20 },
  branches: { flexShrink: 1 },
});
