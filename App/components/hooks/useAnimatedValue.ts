import { useState } from 'react';
import { Animated, Platform } from 'react-native';

/** React Native has a hook of this name; its browser version lacks it. */
export const useAnimatedValue = (initial: number) => useState(() => new Animated.Value(initial))[0];

/** Phones move opacity and transforms off the script thread; a browser has no such driver. */
export const offThread = { useNativeDriver: Platform.OS !== 'web' };
