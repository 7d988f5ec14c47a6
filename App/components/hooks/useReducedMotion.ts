import { useEffect, useState } from 'react';
import { AccessibilityInfo } from 'react-native';

/** Asks the phone itself: the library of animated styles is slow to load, and the way to the home needs nothing else of it. */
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
