import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useEffect } from 'react';
import { __ANDROID__ } from '@/platform/flags';
import { keyboardAvoidance } from '@/platform/keyboardAvoidance';

function disableKeyboardAvoiding() {
  keyboardAvoidance.setEnabled(false);
  return () => keyboardAvoidance.setEnabled(true);
}

/** For screens that make room for the soft keyboard themselves: the app doesn't move them up while they are focused. */
export function useSoftInputKeyboardDisable() {
  useFocusEffect(useCallback(disableKeyboardAvoiding, []));
}

/**
 * For lists with a search field: on Android, the app doesn't move the screen up for the keyboard while one is mounted.
 */
export function useSoftInputKeyboardEnable() {
  useEffect(() => (__ANDROID__ ? disableKeyboardAvoiding() : undefined), []);
}
