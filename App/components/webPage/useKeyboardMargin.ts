import { useEffect, useState } from 'react';
import { Platform, type ViewStyle } from 'react-native';
import { keyboardAvoidance } from '@/platform/keyboardAvoidance';

/** Android 10 is the first version whose web view can scroll a field out from under the soft keyboard by itself. */
const isCoveredByKeyboard = Platform.OS === 'android' && Platform.Version < 29;

/** Style for a web view's container that keeps the page above the soft keyboard. */
export function useKeyboardMargin(): ViewStyle {
  const [marginBottom, setMarginBottom] = useState(0);
  useEffect(() => (isCoveredByKeyboard ? keyboardAvoidance.onHeight(setMarginBottom) : undefined), []);
  return { marginBottom };
}
