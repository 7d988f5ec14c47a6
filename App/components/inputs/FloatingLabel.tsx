import { useEffect } from 'react';
import { Animated, type StyleProp, type TextStyle } from 'react-native';
import { nativeDriverConfig, useAnimatedValue } from '@/components/hooks/useAnimatedValue';
import { TextDefault } from '@/components/typography/TextDefault';
import { isRTL } from '@/platform/flags';
import { createStyleHook } from '@/theme/createStyleHook';
import { scaleByFontScale } from '@/theme/scaleByFontScale';

const RESTING_Y = scaleByFontScale(21);
const FLOATING_Y = 3;

type Props = {
  text: string;
  floats: boolean;
  required?: boolean;
  disabled?: boolean;
  color?: string;
  style?: StyleProp<TextStyle>;
};

/**
 * Label of a text field: looks like a placeholder in an empty field, and moves up when the field is focused or filled.
 */
export function FloatingLabel({ text, floats, required, disabled, color, style }: Props) {
  const styles = useStyle();
  const progress = useAnimatedValue(floats ? 1 : 0);
  useEffect(() => {
    Animated.timing(progress, { toValue: floats ? 1 : 0, duration: 150, ...nativeDriverConfig }).start();
  }, [progress, floats]);
  const interpolateTo = (outputRange: number[]) => progress.interpolate({ inputRange: [0, 1], outputRange });
  return (
    <Animated.View
      aria-hidden
      style={[
        styles.place,
        { transform: [{ translateY: interpolateTo([RESTING_Y, FLOATING_Y]) }, { scale: interpolateTo([1, 0.8]) }] },
      ]}
    >
      <TextDefault link numberOfLines={1} style={[{ color }, style]}>
        {text}
        {required && (
          <TextDefault link style={disabled ? styles.quiet : styles.asterisk}>
            {'*'}
          </TextDefault>
        )}
      </TextDefault>
    </Animated.View>
  );
}

const useStyle = createStyleHook(({ colors }) => ({
  place: {
    position: 'absolute',
    top: 0,
    start: 0,
    maxWidth: '100%',
    transformOrigin: isRTL ? 'top right' : 'top left',
    pointerEvents: 'none',
  },
  asterisk: { color: colors.errorBox },
  quiet: { color: colors.lightFontColor },
}));
