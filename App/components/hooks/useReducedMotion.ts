import { useEffect, useState } from 'react';
import { AccessibilityInfo } from 'react-native';

/**
 * Whether "reduce motion" is on in the phone's settings. Reanimated has the same hook, but loading it would delay the
 * start.
 */
export function useReducedMotion() {
  // No animations until the setting is known.
  const [isReduced, setReduced] = useState(true);
  useEffect(() => {
    void AccessibilityInfo.isReduceMotionEnabled().then(setReduced);
    const subscription = AccessibilityInfo.addEventListener('reduceMotionChanged', setReduced);
    return () => subscription.remove();
  }, []);
  return isReduced;
}
