import type { ReactNode } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { Touch } from '@/components/Touch';
import { OwnerMenu } from '@/ownerActions/OwnerMenu';
import { COLORS } from '@/theme/colors';
import { themedStyles } from '@/theme/themedStyles';
import type { AdCardProps } from './AdCard';
import { AdFavouriteRow } from './AdFavouriteRow';
import { detailCategory } from './detailParams';
import { useOpenAd } from './useOpenAd';

type Props = {
  card: AdCardProps;
  style: StyleProp<ViewStyle>;
  /** The pictures stand beside the texts, not above them. */
  row?: boolean;
  /** Where the pictures lie in the card: the strip with the heart stands at their lower edge. */
  pictures: StyleProp<ViewStyle>;
  strip?: StyleProp<ViewStyle>;
  children: ReactNode;
};

/**
 * The ground of every card, which leads to the ad: to a screen reader one button, named by all its texts. The heart is
 * a button of its own, so it stands beside that one, not in it.
 */
export function CardFrame({ card, style, row, pictures, strip, children }: Props) {
  const open = useOpenAd();
  const styles = useStyle();
  // Without a button of its own, the card is the touch area itself.
  const isWhole = card.hideFavourite && !card.askToDelete;
  const touch = (
    <Touch
      android_ripple={{ color: styles.ripple.backgroundColor, foreground: true }}
      dimmed={0.8}
      disabled={card.isAside}
      onPress={open(card, card.listingName)}
      style={[isWhole ? [styles.card, style] : styles.touch, row && styles.row]}
    >
      {children}
    </Touch>
  );
  if (isWhole) return touch;
  return (
    <View style={[styles.card, style]}>
      {touch}
      {!card.hideFavourite && (
        <View style={[styles.over, pictures]}>
          <AdFavouriteRow
            id={card.id}
            adCategoryId={String(detailCategory(card) ?? '')}
            zelNextCategory={card.zelNextCategory}
            pictureCount={card.pictureCount}
            isFavorite={card.isFavorite}
            rowStyle={strip}
          />
        </View>
      )}
      {card.askToDelete && (
        <View style={styles.menu}>
          <OwnerMenu card={card} askToDelete={card.askToDelete} />
        </View>
      )}
    </View>
  );
}

const useStyle = themedStyles(({ colors, dark }) => ({
  card: {
    borderRadius: 8,
    backgroundColor: colors.cardBackground,
    boxShadow: `0px 1px 4px ${dark ? COLORS.white005 : COLORS.blackO1}`,
  },
  touch: { flexGrow: 1, borderRadius: 8 },
  row: { flexDirection: 'row' },
  over: { position: 'absolute', top: 0, left: 0, right: 0, overflow: 'hidden', pointerEvents: 'box-none' },
  menu: { position: 'absolute', top: 6, right: 0 },
  ripple: { backgroundColor: colors.rippleColor },
}));
