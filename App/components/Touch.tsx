import { useTheme } from '@react-navigation/native';
import { Pressable, type PressableProps, type StyleProp, type ViewStyle } from 'react-native';
import { changesWhenPressed } from './pressFeedback';

type Props = Omit<PressableProps, 'style'> & {
  style?: StyleProp<ViewStyle>;
  /** Its opacity under a finger, where no ripple shows the press. */
  dimmed?: number;
};

/** A touch area that answers as its platform does: with a ripple on Android, by dimming elsewhere. */
export function Touch({ style, dimmed = 0.7, ...rest }: Props) {
  const { colors } = useTheme();
  return (
    <Pressable
      role="button"
      android_ripple={{ color: colors.rippleColor }}
      {...rest}
      style={({ pressed }) => [style, pressed && changesWhenPressed && { opacity: dimmed }]}
    />
  );
}
