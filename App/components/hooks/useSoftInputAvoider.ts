import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useEffect } from 'react';
import { __ANDROID__ } from '@/platform/flags';
import { keyboardAvoidance } from '@/platform/keyboardAvoidance';

function disableKeyboardAvoiding() {
  keyboardAvoidance.setEnabled(false);
  return () => keyboardAvoidance.setEnabled(true);
}

/**
 * While the screen is focused, the app doesn't move it up for the soft keyboard. For screens that make room themselves.
 */
export function useSoftInputKeyboardDisable() {
  useFocusEffect(useCallback(disableKeyboardAvoiding, []));
}

/**
 * Despite its name, this hook stops the app on Android from moving the screen up for the soft keyboard while the
 * calling component is mounted. For lists with a search field.
 */
export function useSoftInputKeyboardEnable() {
  useEffect(() => (__ANDROID__ ? disableKeyboardAvoiding() : undefined), []);
}
