import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useEffect } from 'react';
import { __ANDROID__ } from '@/platform/flags';
import { softInput } from '@/platform/softInput';

function pause() {
  softInput.setEnabled(false);
  return () => softInput.setEnabled(true);
}

/** For screens that make room for the soft keyboard themselves: the app does not lift them while they have focus. */
export function useSoftInputKeyboardDisable() {
  useFocusEffect(useCallback(pause, []));
}

/** For lists with a search field: on Android the app does not lift the screen while one is mounted. */
export function useSoftInputKeyboardEnable() {
  useEffect(() => (__ANDROID__ ? pause() : undefined), []);
}
