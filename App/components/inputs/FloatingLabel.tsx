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
  isFloating: boolean;
  required?: boolean;
  disabled?: boolean;
  color?: string;
  style?: StyleProp<TextStyle>;
};

/**
 * Label of a text field: looks like a placeholder in an empty field, and moves up when the field is focused or filled.
 */
export function FloatingLabel({ text, isFloating, required, disabled, color, style }: Props) {
  const styles = useStyle();
  const progress = useAnimatedValue(isFloating ? 1 : 0);
  useEffect(() => {
    Animated.timing(progress, { toValue: isFloating ? 1 : 0, duration: 150, ...nativeDriverConfig }).start();
  }, [progress, isFloating]);
  const interpolateTo = (outputRange: number[]) => progress.interpolate({ inputRange: [0, 1], outputRange });
  return (
    <Animated.View
      aria-hidden
      style={[
        styles.container,
        { transform: [{ translateY: interpolateTo([RESTING_Y, FLOATING_Y]) }, { scale: interpolateTo([1, 0.8]) }] },
      ]}
    >
      <TextDefault link numberOfLines={1} style={[{ color }, style]}>
        {text}
        {required && (
          <TextDefault link style={disabled ? styles.mutedText : styles.asterisk}>
            {'*'}
          </TextDefault>
        )}
      </TextDefault>
    </Animated.View>
  );
}

const useStyle = createStyleHook(({ colors }) => ({
  container: {
    position: 'absolute',
    top: 0,
    start: 0,
    maxWidth: '100%',
    transformOrigin: isRTL ? 'top right' : 'top left',
    pointerEvents: 'none',
  },
  asterisk: { color: colors.errorBox },
  mutedText: { color: colors.lightFontColor },
}));
