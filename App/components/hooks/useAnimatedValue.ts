import { useState } from 'react';
import { Animated, Platform } from 'react-native';

/** React Native has the same hook, but React Native Web doesn't. */
export const useAnimatedValue = (initial: number) => useState(() => new Animated.Value(initial))[0];

/** Runs animations of opacity and transforms on the native thread. Browsers don't support this. */
export const nativeDriverConfig = { useNativeDriver: Platform.OS !== 'web' };
