import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useEffect } from 'react';
import { __ANDROID__ } from '@/platform/flags';
import { keyboardAvoidance } from '@/platform/keyboardAvoidance';

/** Returns a function that turns keyboard avoidance on again. */
function disableKeyboardAvoiding() {
  keyboardAvoidance.setEnabled(false);
  return () => keyboardAvoidance.setEnabled(true);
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
