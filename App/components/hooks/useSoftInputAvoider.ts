import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useEffect } from 'react';
import { __ANDROID__ } from '@/platform/flags';
import { keyboardAvoidance } from '@/platform/keyboardAvoidance';

/** Number of screens and components that currently need keyboard avoidance to be off. */
let disablerCount = 0;

/**
 * Returns a function that turns keyboard avoidance on again, unless another screen or component needs it to be off. A
 * new screen calls this before the previous one has lost the focus.
 */
function disableKeyboardAvoiding() {
  disablerCount += 1;
  keyboardAvoidance.setEnabled(false);
  return () => {
    disablerCount -= 1;
    keyboardAvoidance.setEnabled(disablerCount === 0);
  };
}

/** Turns keyboard avoidance off while the screen is focused, so that the soft keyboard doesn't move the screen up. */
export function useSoftInputKeyboardDisable() {
  useFocusEffect(useCallback(disableKeyboardAvoiding, []));
}

/** Turns keyboard avoidance off while the calling component is mounted. Does nothing on iOS. */
export function useNoKeyboardAvoidanceOnAndroid() {
  useEffect(() => (__ANDROID__ ? disableKeyboardAvoiding() : undefined), []);
}

/** The name for code outside this repository. It says the opposite of what the hook does. */
export const useSoftInputKeyboardEnable = useNoKeyboardAvoidanceOnAndroid;
