import { useEffect, useState } from 'react';
import { AccessibilityInfo } from 'react-native';

/**
 * Whether "reduce motion" is on in the phone's settings. Reanimated has the same hook, but loading that library would
 * delay the start of the app.
 */
export function useReducedMotion() {
  // Until the setting is known, animations stay off.
  const [isReduced, setReduced] = useState(true);
  useEffect(() => {
    void AccessibilityInfo.isReduceMotionEnabled().then(setReduced);
    const subscription = AccessibilityInfo.addEventListener('reduceMotionChanged', setReduced);
    return () => subscription.remove();
  }, []);
  return isReduced;
}
