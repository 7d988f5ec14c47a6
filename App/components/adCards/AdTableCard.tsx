import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { AdType } from '@/config/AdFormConstants';
import { t } from '@/i18n/translate';
import type { AdCardRecord } from '@/services/records/adCards';
import { commaSeparatedString } from '@/services/sharedHelpers';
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

export const AD_TABLE_CARD_MIN_HEIGHT = 154;
const PICTURES_WIDTH = 165;

const joinWithComma = (...parts: (string | undefined)[]) => parts.filter(Boolean).join(', ');

/** A back end may send an empty text for an unknown mileage. */
function formatMileage({ km = '' }: AdCardRecord) {
  const distance = commaSeparatedString(String(km));
  return distance && `${distance}${t('common:kilometre').toLowerCase()}`;
}

/** Wide card of an ad, with the pictures beside the texts. It shows more details than `AdCard`. */
export const AdTableCard = memo(function AdTableCard(card: AdCardProps) {
  const isOffer = isRewardsOffer(card);
  return (
    <CardFrame card={card} style={styles.card} isHorizontal picturesStyle={styles.picturesArea}>
      <View style={styles.side}>
        <CardPictures
          card={card}
          swipeAble={card.swipeAble ?? false}
          swiperWidth={PICTURES_WIDTH}
          style={styles.pictures}
        />
        <PromotedText labels={card.labels} />
      </View>
      <View style={styles.texts}>
        <View style={card.askToDelete && styles.menuSpace}>
          <CardTitle>{card.title}</CardTitle>
        </View>
        <ReadyToMoveTag card={card} />
        {isOffer && <CardTextLine>{formatOfferType(card)}</CardTextLine>}
        <CardTextLine numberOfLines={card.type === AdType.JOBSEEKER ? 2 : 1}>{card.position}</CardTextLine>
        <CardTextLine>{joinWithComma(card.year, formatMileage(card))}</CardTextLine>
        <View style={styles.price}>
          <CardPriceRow card={card} />
        </View>
        {isOffer && <CardTextLine numberOfLines={2}>{formattedLocationNames(card.offerBranches)}</CardTextLine>}
        <CardTextLine>{joinWithComma(card.years_of_experience, card.location)}</CardTextLine>
        <CardTextLine>{card.poster}</CardTextLine>
      </View>
    </CardFrame>
  );
}, isDeepEqual);

const styles = StyleSheet.create({
  card: { minHeight: AD_TABLE_CARD_MIN_HEIGHT },
  picturesArea: { bottom: 0, right: undefined, width: PICTURES_WIDTH, borderBottomStartRadius: 8 },
  side: { width: PICTURES_WIDTH },
  pictures: {
    flex: 1,
    borderTopStartRadius: 8,
    borderBottomStartRadius: 8,
    overflow: 'hidden',
  },
  texts: { flex: 1, gap: 3, paddingHorizontal: 12, paddingVertical: 8 },
  menuSpace: { paddingRight: 18 },
  // Pushes the price and the lines after it to the bottom of the card.
  price: { flex: 1, justifyContent: 'flex-end' },
});
