import { useTheme } from '@react-navigation/native';
import type { ReactNode } from 'react';
import { Platform, Pressable, type StyleProp, type ViewStyle } from 'react-native';
import { Alignment } from '@/theme/alignment';
import { Metrics } from '@/theme/metrics';
import { themedStyles } from '@/theme/themedStyles';

type Props = {
  /** A pill holds a text; a glyph at the start of the header stands in a frame, one at its end in a slot. */
  shape: 'pill' | 'frame' | 'slot' | 'plain';
  label?: string;
  onPress?: () => void;
  disabled?: boolean;
  /** Fades under the finger on Android too, where glyphs ripple. */
  fades?: boolean;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
};

const REACH = {
  pill: undefined,
  frame: { top: 20, right: 20, bottom: 15, left: 20 },
  slot: 16,
  plain: { top: 20, right: 16, bottom: 20, left: 16 },
};

/** The touch area of every header button. */
export function HeaderButton({ shape, label, onPress, disabled, fades = shape === 'pill', style, children }: Props) {
  const { colors } = useTheme();
  const styles = useStyle();
  const ripples = Platform.OS === 'android' && !fades;
  return (
    <Pressable
      role="button"
      aria-label={label}
      disabled={disabled}
      hitSlop={REACH[shape]}
      onPress={() => onPress?.()}
      android_ripple={ripples ? { color: colors.rippleColor, borderless: true } : undefined}
      style={({ pressed }) => [styles[shape], style, (disabled || (pressed && !ripples)) && styles.faded]}
    >
      {children}
    </Pressable>
  );
}

const useStyle = themedStyles(({ colors }) => ({
  pill: {
    minWidth: 80,
    minHeight: 30,
    borderRadius: 15,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.headerLightBtn,
    ...Alignment.PVxSmall,
    ...Alignment.PHsmall,
    ...Alignment.MLxSmall,
  },
  frame: {
    width: Metrics.icons.medium,
    minHeight: Metrics.icons.medium,
    alignItems: 'center',
    justifyContent: 'center',
    ...Alignment.MLmedium,
    ...Platform.select<ViewStyle>({
      ios: { alignSelf: 'stretch' },
      // A browser knows no touch area beyond the box.
      web: { alignSelf: 'stretch', width: Metrics.icons.large, paddingLeft: 15, marginLeft: 0 },
    }),
  },
  slot: { width: Metrics.icons.large, minHeight: Metrics.icons.medium, alignItems: 'center', justifyContent: 'center' },
  plain: { ...Alignment.MRxSmall },
  faded: { opacity: 0.5 },
}));
