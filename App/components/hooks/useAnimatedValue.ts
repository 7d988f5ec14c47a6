import { useState } from 'react';
import { Animated, Platform } from 'react-native';

/** Replaces React Native's hook of the same name, which React Native Web lacks. */
export function useAnimatedValue(initial: number) {
  const [value] = useState(() => new Animated.Value(initial));
  return value;
}

/** Animation settings that run an animation on the native thread. Browsers don't support this. */
export const nativeDriverConfig = { useNativeDriver: Platform.OS !== 'web' };
