import { useEffect, useState } from 'react';
import { AccessibilityInfo } from 'react-native';

/** Asks React Native, not Reanimated, which is slow to load and not needed before the home. */
export function useReducedMotion() {
  // Nothing turns before it is known.
  const [isReduced, setReduced] = useState(true);
  useEffect(() => {
    void AccessibilityInfo.isReduceMotionEnabled().then(setReduced);
    const changes = AccessibilityInfo.addEventListener('reduceMotionChanged', setReduced);
    return () => changes.remove();
  }, []);
  return isReduced;
}
