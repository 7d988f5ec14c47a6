import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { AdType } from '@/config/AdFormConstants';
import { t } from '@/i18n/translate';
import type { AdCardRecord } from '@/services/records/adCards';
import { commaSeparatedString } from '@/services/sharedHelpers';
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

export const TABLE_CARD_HEIGHT = 154;
const PICTURES_WIDTH = 165;

const joinWithComma = (...parts: (string | undefined)[]) => parts.filter(Boolean).join(', ');

const formatMileage = ({ km }: AdCardRecord) =>
  km === undefined ? undefined : `${commaSeparatedString(String(km))}${t('common:kilometre').toLowerCase()}`;

/** Wide card of an ad: pictures on one side, and beside them more details than `AdCard` shows. */
export const AdTableCard = memo(function AdTableCard(card: AdCardProps) {
  const offer = isOffer(card);
  return (
    <CardFrame card={card} style={styles.card} row pictures={styles.over}>
      <View style={styles.side}>
        <PictureBox
          card={card}
          swipeAble={card.swipeAble ?? false}
          swiperWidth={PICTURES_WIDTH}
          style={styles.pictures}
        />
        <PromotedText labels={card.labels} />
      </View>
      <View style={styles.texts}>
        <View style={card.askToDelete && styles.besideMenu}>
          <CardTitle>{card.title}</CardTitle>
        </View>
        <HomeTag card={card} />
        {offer && <CardLine>{offerKind(card)}</CardLine>}
        <CardLine numberOfLines={card.type === AdType.JOBSEEKER ? 2 : 1}>{card.position}</CardLine>
        <CardLine>{joinWithComma(card.year, formatMileage(card))}</CardLine>
        <View style={styles.price}>
          <WidePrice card={card} />
        </View>
        {offer && <CardLine numberOfLines={2}>{formattedLocationNames(card.offerBranches)}</CardLine>}
        <CardLine>{joinWithComma(card.years_of_experience, card.location)}</CardLine>
        <CardLine>{card.poster}</CardLine>
      </View>
    </CardFrame>
  );
}, isEqual);

const styles = StyleSheet.create({
  card: { minHeight: TABLE_CARD_HEIGHT },
  over: { bottom: 0, right: undefined, width: PICTURES_WIDTH, borderBottomStartRadius: 8 },
  side: { width: PICTURES_WIDTH },
  pictures: {
    flex: 1,
    borderTopStartRadius: 8,
    borderBottomStartRadius: 8,
    overflow: 'hidden',
  },
  texts: { flex: 1, gap: 3, paddingHorizontal: 12, paddingVertical: 8 },
  besideMenu: { paddingRight: 18 },
  // Pushes the price and the lines after it to the bottom of the card.
  price: { flex: 1, justifyContent: 'flex-end' },
});
