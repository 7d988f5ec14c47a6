import { useState } from 'react';
import { Animated, Platform } from 'react-native';

/** Replaces React Native's hook of the same name, which React Native Web lacks. */
export const useAnimatedValue = (initial: number) => useState(() => new Animated.Value(initial))[0];

/** Spread into an animation's configuration, to run it on the native thread. Browsers don't support this. */
export const nativeDriverConfig = { useNativeDriver: Platform.OS !== 'web' };
