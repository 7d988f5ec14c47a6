import { useTheme } from '@react-navigation/native';
import type { ReactNode } from 'react';
import { Platform, Pressable, type StyleProp, View, type ViewStyle } from 'react-native';
import { Alignment } from '@/theme/alignment';
import { Metrics } from '@/theme/metrics';
import { themedStyles } from '@/theme/themedStyles';
import { takesTap } from './takesTap';

type Props = {
  /** A pill holds a text; a glyph at the start of the header stands in a frame, one at its end in a slot. */
  shape: 'pill' | 'frame' | 'slot' | 'plain';
  label?: string;
  onPress?: () => void;
  /** How long after the last tap on a header this button takes none (ms). */
  wait?: number;
  disabled?: boolean;
  /** Fades under the finger on Android too, where glyphs ripple. */
  fades?: boolean;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
};

const REACH = {
  pill: undefined,
  frame: { top: 20, right: 20, bottom: 15, left: 5 },
  slot: 16,
  plain: { top: 20, right: 16, bottom: 20, left: 16 },
};

/** The touch area of every header button: as high as a fingertip, whatever is drawn in it. */
export function HeaderButton(props: Props) {
  const { shape, label, onPress, wait, disabled, fades = shape === 'pill', style, children } = props;
  const { colors } = useTheme();
  const styles = useStyle();
  const ripples = Platform.OS === 'android' && !fades;
  return (
    <Pressable
      role="button"
      aria-label={label}
      disabled={disabled}
      hitSlop={REACH[shape]}
      onPress={() => takesTap(wait) && onPress?.()}
      android_ripple={ripples ? { color: colors.rippleColor, borderless: true, radius: 24 } : undefined}
      style={({ pressed }) => [styles.touch, (disabled || (pressed && !ripples)) && styles.faded]}
    >
      <View style={[styles[shape], style]}>{children}</View>
    </Pressable>
  );
}

const useStyle = themedStyles(({ colors }) => ({
  touch: { minWidth: 44, minHeight: 44, justifyContent: 'center' },
  faded: { opacity: 0.5 },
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
  frame: { width: Metrics.icons.medium, alignItems: 'center', ...Alignment.MLmedium },
  slot: { width: Metrics.icons.large, alignItems: 'center' },
  plain: { alignItems: 'center', ...Alignment.MRxSmall },
}));
