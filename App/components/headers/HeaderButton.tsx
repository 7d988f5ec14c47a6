import { useTheme } from '@react-navigation/native';
import type { ReactNode } from 'react';
import { Platform, type StyleProp, View, type ViewStyle } from 'react-native';
import { Pressable } from '@/components/Pressable';
import { Alignment } from '@/theme/alignment';
import { createStyleHook } from '@/theme/createStyleHook';
import { Metrics } from '@/theme/metrics';
import { debounceHeaderTap } from './debounceHeaderTap';

type Props = {
  /**
   * `pill` has a coloured background. The others are for icons: `frame` at the start of a header, `slot` at its end,
   * and `plain` for the settings icon.
   */
  shape: 'pill' | 'frame' | 'slot' | 'plain';
  label?: string;
  onPress?: () => void;
  /** Minimum time in ms since the last tap on any header button. Taps that come sooner are ignored. */
  minTapInterval?: number;
  disabled?: boolean;
  /** On Android, fades while pressed instead of showing a ripple effect. On other platforms, all buttons fade. */
  fadesOnAndroid?: boolean;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
};

const HIT_SLOPS = {
  pill: undefined,
  frame: { top: 20, right: 20, bottom: 15, left: 5 },
  slot: 16,
  plain: { top: 20, right: 16, bottom: 20, left: 16 },
};

/** Touch area of all header buttons, at least 44 × 44. */
export function HeaderButton(props: Props) {
  const { shape, label, onPress, minTapInterval, disabled, fadesOnAndroid = shape === 'pill', style, children } = props;
  const { colors } = useTheme();
  const styles = useStyle();
  const ripples = Platform.OS === 'android' && !fadesOnAndroid;
  return (
    <Pressable
      role="button"
      aria-label={label}
      disabled={disabled}
      hitSlop={HIT_SLOPS[shape]}
      onPress={() => debounceHeaderTap(onPress, minTapInterval)}
      android_ripple={ripples ? { color: colors.rippleColor, borderless: true, radius: 24 } : undefined}
      style={({ pressed }) => [styles.touch, (disabled || (pressed && !ripples)) && styles.faded]}
    >
      <View style={[styles[shape], style]}>{children}</View>
    </Pressable>
  );
}

const useStyle = createStyleHook(({ colors }) => ({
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
