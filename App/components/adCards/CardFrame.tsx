import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { Touch } from '@/components/Touch';
import { COLORS } from '@/theme/colors';
import { themedStyles } from '@/theme/themedStyles';
import type { AdCardProps } from './AdCard';
import { useOpenAd } from './useOpenAd';

type Props = { card: AdCardProps; style: StyleProp<ViewStyle>; children: ReactNode };

/** The ground of every card, which leads to the ad. To a screen reader it is one button, named by all its texts. */
export function CardFrame({ card, style, children }: Props) {
  const open = useOpenAd();
  const styles = useStyle();
  return (
    <Touch
      android_ripple={{ color: styles.ripple.backgroundColor, foreground: true }}
      dimmed={0.8}
      onPress={open(card, card.listingName)}
      style={[styles.card, style]}
    >
      {children}
    </Touch>
  );
}

const useStyle = themedStyles(({ colors, dark }) => ({
  card: {
    borderRadius: 8,
    backgroundColor: colors.cardBackground,
    boxShadow: `0px 1px 4px ${dark ? COLORS.white005 : COLORS.blackO1}`,
  },
  ripple: { backgroundColor: colors.rippleColor },
}));
