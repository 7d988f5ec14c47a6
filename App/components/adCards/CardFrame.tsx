import type { ReactNode } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { Touchable } from '@/components/Touchable';
import { OwnerActionsMenu } from '@/ownerActions/OwnerActionsMenu';
import { COLORS } from '@/theme/colors';
import { createStyleHook } from '@/theme/createStyleHook';
import type { AdCardProps } from './AdCard';
import { AdFavouriteRow } from './AdFavouriteRow';
import { getAdCategoryId } from './detailParams';
import { useOpenAd } from './useOpenAd';

type Props = {
  card: AdCardProps;
  style: StyleProp<ViewStyle>;
  /** Places the pictures beside the texts instead of above them. */
  isHorizontal?: boolean;
  /** Position and size of the card's pictures, so that the favourite button can be placed over them. */
  picturesStyle: StyleProp<ViewStyle>;
  counterRowStyle?: StyleProp<ViewStyle>;
  children: ReactNode;
};

/**
 * Background and touch area of every ad card; a tap opens the ad. The favourite and menu buttons are siblings of the
 * touch area, because screen readers can't reach a button inside another one.
 */
export function CardFrame({ card, style, isHorizontal, picturesStyle, counterRowStyle, children }: Props) {
  const openAd = useOpenAd();
  const styles = useStyle();
  // Without buttons beside it, the touch area is the whole card and needs no view around it.
  const hasNoButtons = card.hideFavourite && !card.askToDelete;
  const touchArea = (
    <Touchable
      android_ripple={{ color: styles.ripple.backgroundColor, foreground: true }}
      pressedOpacity={0.8}
      disabled={card.isSwipedAside}
      onPress={() => openAd(card, card.listingName)}
      style={[hasNoButtons ? [styles.card, style] : styles.touch, isHorizontal && styles.row]}
    >
      {children}
    </Touchable>
  );
  if (hasNoButtons) return touchArea;
  return (
    <View style={[styles.card, style]}>
      {touchArea}
      {!card.hideFavourite && (
        <View style={[styles.overlay, picturesStyle]}>
          <AdFavouriteRow
            id={card.id}
            adCategoryId={String(getAdCategoryId(card) ?? '')}
            zelNextCategory={card.zelNextCategory}
            pictureCount={card.pictureCount}
            isFavorite={card.isFavorite}
            rowStyle={counterRowStyle}
          />
        </View>
      )}
      {card.askToDelete && (
        <View style={styles.menu}>
          <OwnerActionsMenu card={card} askToDelete={card.askToDelete} />
        </View>
      )}
    </View>
  );
}

const useStyle = createStyleHook(({ colors, dark }) => ({
  card: {
    borderRadius: 8,
    backgroundColor: colors.cardBackground,
    boxShadow: `0px 1px 4px ${dark ? COLORS.white005 : COLORS.blackO1}`,
  },
  touch: { flexGrow: 1, borderRadius: 8 },
  row: { flexDirection: 'row' },
  overlay: { position: 'absolute', top: 0, left: 0, right: 0, overflow: 'hidden', pointerEvents: 'box-none' },
  menu: { position: 'absolute', top: 6, right: 0 },
  ripple: { backgroundColor: colors.rippleColor },
}));
