import { useEffect, useState } from 'react';
import { runAfterInteractions } from '@/platform/interactions';

/**
 * Returns `false` until the screen's opening transition has ended. Expensive components should only be rendered after
 * that, because they would make the transition stutter.
 */
export function useHasTransitionEnded() {
  const [hasEnded, setHasEnded] = useState(false);
  useEffect(() => runAfterInteractions(() => setHasEnded(true)), []);
  return hasEnded;
}
