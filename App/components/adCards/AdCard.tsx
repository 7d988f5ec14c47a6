import { memo } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { ErrorBoundary } from '@/components/ErrorBoundary';
import { TextDefault } from '@/components/typography/TextDefault';
import type { AdListKind } from '@/config/CommonEnums';
import type { AskToDelete } from '@/ownerActions/OwnerActionsMenu';
import type { AdCardRecord } from '@/services/records/adCards';
import { isDeepEqual } from '@/store/selectors/isDeepEqual';
import { COLORS } from '@/theme/colors';
import { createStyleHook } from '@/theme/createStyleHook';
import { CardFrame } from './CardFrame';
import { ReadyToMoveTag } from './CardParts';
import { CardPictures } from './CardPictures';
import { CardTextLine } from './CardTextLine';
import { CardTitle } from './CardTitle';
import { type CardBranch, formatOfferType, formattedLocationNames, getTextInsteadOfPrice } from './cardTexts';
import { isRewardsOffer } from './detailParams';
import { PriceText } from './PriceText';
import { PromotedText } from './PromotedText';

export type AdCardProps = AdCardRecord & {
  offerBranches?: readonly CardBranch[];
  /** The list that contains the card. If it is My Ads, the ad's page has no favourite and share buttons. */
  listingName?: AdListKind;
  /** Called when the card is pressed, instead of opening the ad's detail screen. */
  onPress?: () => void;
  hideFavourite?: boolean;
  /** Called when the owner chooses "Delete". If set, the card has a menu with the owner's actions. */
  askToDelete?: AskToDelete;
  swipeAble?: boolean;
  swiperWidth?: number;
  /** Whether the card is swiped aside. Presses are then ignored, because in browsers a swipe ends with a click. */
  isSwipedAside?: boolean;
  /** Changing this value shows the first picture again. Needed in lists that recycle their cells. */
  swiperKey?: string;
  /** Set for cards in a carousel. Hides the type and the branches of a Rewards offer. */
  isFeaturedRowItem?: boolean;
  /** Set in search results. Adds the tag "Ready to move in" or "Off-plan" to properties for sale. */
  isSearchResults?: boolean;
  cardStyle?: StyleProp<ViewStyle>;
  imgContainer?: StyleProp<ViewStyle>;
  textContainer?: StyleProp<ViewStyle>;
};

/** Small portrait card of an ad. */
export const AdCard = memo(function AdCard(card: AdCardProps) {
  const { placeholder } = useStyle();
  return (
    <ErrorBoundary resetKey={card.id} fallback={<View style={[placeholder, card.cardStyle]} />}>
      <Card {...card} />
    </ErrorBoundary>
  );
}, isDeepEqual);

function Card(card: AdCardProps) {
  const styles = useStyle();
  const showsOfferDetails = isRewardsOffer(card) && !card.isFeaturedRowItem;
  const picturesStyle = [styles.pictures, card.imgContainer];
  return (
    // The frame needs the styles of the pictures as well, because it draws the favourite button over them.
    <CardFrame
      card={card}
      style={[styles.card, card.cardStyle]}
      picturesStyle={picturesStyle}
      counterRowStyle={styles.counterRow}
    >
      <CardPictures
        card={card}
        swipeAble={card.swipeAble ?? false}
        swiperWidth={card.swiperWidth}
        counterRowStyle={styles.counterRow}
        style={picturesStyle}
      />
      <PromotedText labels={card.labels} />
      <View style={[styles.texts, card.textContainer]}>
        <CardTitle>{card.title}</CardTitle>
        <ReadyToMoveTag card={card} />
        {showsOfferDetails && <CardTextLine>{formatOfferType(card)}</CardTextLine>}
        <CardPrice {...card} />
        {showsOfferDetails && (
          <CardTextLine numberOfLines={2}>{formattedLocationNames(card.offerBranches)}</CardTextLine>
        )}
      </View>
    </CardFrame>
  );
}

/** The price, or the employment type if the ad is a job. */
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
  return (
    <PriceText
      replacementText={getTextInsteadOfPrice(card)}
      price={price}
      price_measure={price_measure}
      style={styles.price}
    />
  );
}

const useStyle = createStyleHook(({ colors }) => ({
  placeholder: { width: 140, minHeight: 200 },
  card: {
    width: 140,
    minHeight: 200,
  },
  pictures: { height: 128, borderTopLeftRadius: 8, borderTopRightRadius: 8, overflow: 'hidden' },
  counterRow: { backgroundColor: COLORS.blackO3 },
  texts: { flex: 1, paddingHorizontal: 8, paddingTop: 6, paddingBottom: 6 },
  // Moves the price to the bottom, so that the prices of neighbouring cards are aligned.
  price: { marginTop: 'auto', paddingTop: 3 },
  job: { color: colors.priceColor },
}));
