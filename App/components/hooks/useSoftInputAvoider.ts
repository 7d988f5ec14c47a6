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

/** Despite its name, this hook turns keyboard avoidance off on Android while the calling component is mounted. */
export function useSoftInputKeyboardEnable() {
  useEffect(() => (__ANDROID__ ? disableKeyboardAvoiding() : undefined), []);
}
