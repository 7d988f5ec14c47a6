import { useEffect } from 'react';
import { Animated, type StyleProp, type TextStyle } from 'react-native';
import { offThread, useAnimatedValue } from '@/components/hooks/useAnimatedValue';
import { TextDefault } from '@/components/typography/TextDefault';
import { isRTL } from '@/platform/flags';
import { forText } from '@/theme/forText';
import { themedStyles } from '@/theme/themedStyles';

const RESTING = forText(21);
const FLOATING = 3;

type Props = {
  text: string;
  /** Above what is typed, not on its line. */
  floats: boolean;
  required?: boolean;
  disabled?: boolean;
  color?: string;
  style?: StyleProp<TextStyle>;
};

/** Names a field: on its line while that is empty, in small above it otherwise. */
export function FloatingLabel({ text, floats, required, disabled, color, style }: Props) {
  const styles = useStyle();
  const at = useAnimatedValue(floats ? 1 : 0);
  useEffect(() => {
    Animated.timing(at, { toValue: floats ? 1 : 0, duration: 150, ...offThread }).start();
  }, [at, floats]);
  const between = (outputRange: number[]) => at.interpolate({ inputRange: [0, 1], outputRange });
  return (
    <Animated.View
      aria-hidden
      style={[
        styles.place,
        { transform: [{ translateY: between([RESTING, FLOATING]) }, { scale: between([1, 0.8]) }] },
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

const useStyle = themedStyles(({ colors }) => ({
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
