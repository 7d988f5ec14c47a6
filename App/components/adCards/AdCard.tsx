import { memo } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { Boundary } from '@/components/Boundary';
import { TextDefault } from '@/components/typography/TextDefault';
import type { ListingName } from '@/config/CommonEnums';
import type { AskToDelete } from '@/ownerActions/OwnerMenu';
import type { AdCardRecord } from '@/services/records/adCards';
import { isEqual } from '@/store/selectors/isEqual';
import { COLORS } from '@/theme/colors';
import { themedStyles } from '@/theme/themedStyles';
import { HomeTag } from './CardFacts';
import { CardFrame } from './CardFrame';
import { CardLine } from './CardLine';
import { CardTitle } from './CardTitle';
import { formattedLocationNames, type OfferBranch, offerKind, priceWords } from './cardTexts';
import { isOffer } from './detailParams';
import { PictureBox } from './PictureBox';
import { PriceText } from './PriceText';
import { PromotedText } from './PromotedText';

export type AdCardProps = AdCardRecord & {
  offerBranches?: readonly OfferBranch[];
  /** The list that the card stands in; the ad's page gets to know it. */
  listingName?: ListingName;
  /** Leaves out the heart where a list has no room for it. */
  hideFavourite?: boolean;
  /** Gives the card the menu of its owner; called when the ad is to be deleted. */
  askToDelete?: AskToDelete;
  /** Lets the pictures be swiped, each `swiperWidth` wide. */
  swipeAble?: boolean;
  swiperWidth?: number;
  /** A swipe has moved it: a mouse that lets go of it has clicked it too, which does not open the ad. */
  isAside?: boolean;
  /** The ad's key in a list that reuses its cells for other ads. */
  swiperKey?: string;
  /** Leaves out an offer's kind and branches. */
  isFeaturedRowItem?: boolean;
  /** Tells of a property for sale whether it is ready to move in. */
  isSearchResults?: boolean;
  cardStyle?: StyleProp<ViewStyle>;
  imgContainer?: StyleProp<ViewStyle>;
  textContainer?: StyleProp<ViewStyle>;
};

/**
 * The small portrait card of one ad: `<AdCard {...card} />`. It measures 140 by 200 unless `cardStyle` says otherwise.
 * To a screen reader it is one button, named by all its texts.
 */
export const AdCard = memo(function AdCard(card: AdCardProps) {
  const { room } = useStyle();
  return (
    <Boundary of={card.id} instead={<View style={[room, card.cardStyle]} />}>
      <Card {...card} />
    </Boundary>
  );
}, isEqual);

function Card(card: AdCardProps) {
  const { isFeaturedRowItem = false } = card;
  const styles = useStyle();
  const offer = isOffer(card);
  return (
    <CardFrame
      card={card}
      style={[styles.card, card.cardStyle]}
      pictures={[styles.pictures, card.imgContainer]}
      strip={styles.strip}
    >
      <PictureBox
        card={card}
        swipeAble={card.swipeAble ?? false}
        swiperWidth={card.swiperWidth}
        strip={styles.strip}
        style={[styles.pictures, card.imgContainer]}
      />
      <PromotedText labels={card.labels} />
      <View style={[styles.texts, card.textContainer]}>
        <CardTitle>{card.title}</CardTitle>
        <HomeTag card={card} />
        {offer && !isFeaturedRowItem && <CardLine>{offerKind(card)}</CardLine>}
        <CardPrice {...card} />
        {offer && !isFeaturedRowItem && (
          <CardLine numberOfLines={2}>{formattedLocationNames(card.offerBranches)}</CardLine>
        )}
      </View>
    </CardFrame>
  );
}

/** A job says what kind of work it is; no price is set for it. */
function CardPrice(card: AdCardRecord) {
  const { employment_type, price, price_measure } = card;
  const styles = useStyle();
  if (employment_type) {
    return (
      <TextDefault small medium numberOfLines={1} textColor={styles.job} style={styles.price}>
        {employment_type}
      </TextDefault>
    );
  }
  return <PriceText words={priceWords(card)} price={price} price_measure={price_measure} style={styles.price} />;
}

const useStyle = themedStyles(({ colors }) => ({
  room: { width: 140, minHeight: 200 },
  card: {
    width: 140,
    minHeight: 200,
  },
  pictures: { height: 128, borderTopLeftRadius: 8, borderTopRightRadius: 8, overflow: 'hidden' },
  strip: { backgroundColor: COLORS.blackO3 },
  texts: { flex: 1, paddingHorizontal: 8, paddingTop: 6, paddingBottom: 6 },
  // Prices stand on one line across a row, however long the titles are.
  price: { marginTop: 'auto', paddingTop: 3 },
  job: { color: colors.priceColor },
}));
