import { memo } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { isEqual } from '@/store/selectors/isEqual';
import type { AdCardProps } from './AdCard';
import { HomeTag, WidePrice } from './CardFacts';
import { CardFrame } from './CardFrame';
import { CardLine } from './CardLine';
import { CardTitle } from './CardTitle';
import { formattedLocationNames, offerKind } from './cardTexts';
import { isOffer } from './detailParams';
import { PictureBox } from './PictureBox';
import { PromotedText } from './PromotedText';

/** Full-width card of an ad, with large pictures to swipe through and few details. */
export const AdSwipeCard = memo(function AdSwipeCard(card: AdCardProps) {
  const { width } = useWindowDimensions();
  const offer = isOffer(card);
  return (
    <CardFrame card={card} style={{ minHeight: width * 0.9 }} pictures={{ height: width * 0.75 }}>
      <PictureBox card={card} swiperWidth={width - 30} style={[styles.pictures, { height: width * 0.75 }]} />
      <PromotedText labels={card.labels} />
      <View style={styles.texts}>
        <CardTitle>{card.title}</CardTitle>
        <HomeTag card={card} />
        {offer && <CardLine>{offerKind(card)}</CardLine>}
        <View style={styles.bottom}>
          <WidePrice card={card} />
          {offer && <CardLine style={styles.branches}>{formattedLocationNames(card.offerBranches)}</CardLine>}
        </View>
      </View>
    </CardFrame>
  );
}, isEqual);

const styles = StyleSheet.create({
  pictures: { borderTopLeftRadius: 8, borderTopRightRadius: 8, overflow: 'hidden' },
  texts: { flex: 1, gap: 4, paddingHorizontal: 10, paddingTop: 10, paddingBottom: 10 },
  bottom: { flexDirection: 'row', alignItems: 'baseline', justifyContent: 'space-between', columnGap: 20 },
  branches: { flexShrink: 1 },
});
