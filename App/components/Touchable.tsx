import { useTheme } from '@react-navigation/native';
import type { PressableProps, StyleProp, ViewStyle } from 'react-native';
import { Pressable } from '@/components/Pressable';
import { platformNeedsPressedStyle } from './pressFeedback';

type Props = Omit<PressableProps, 'style'> & {
  style?: StyleProp<ViewStyle>;
  /** Opacity while pressed, on platforms without a ripple effect. */
  pressedOpacity?: number;
};

/** Pressable with the feedback of the platform: a ripple effect on Android, lower opacity elsewhere. */
export function Touchable({ style, pressedOpacity = 0.7, ...rest }: Props) {
  const { colors } = useTheme();
  return (
    <Pressable
      role="button"
      android_ripple={{ color: colors.rippleColor }}
      {...rest}
      style={({ pressed }) => [style, pressed && platformNeedsPressedStyle && { opacity: pressedOpacity }]}
    />
  );
}
