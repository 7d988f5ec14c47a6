import { useState } from 'react';
import { Animated } from 'react-native';

/** React Native has a hook of this name; its browser version lacks it. */
export const useAnimatedValue = (initial: number) => useState(() => new Animated.Value(initial))[0];
