import { useEffect, useState } from 'react';
import { runAfterInteractions } from '@/platform/interactions';

/**
 * Returns false until the screen's opening transition has ended. Screens use it to delay expensive rendering, which
 * would make the transition stutter.
 */
export function useTransitionEnded() {
  const [isSettled, setIsSettled] = useState(false);
  useEffect(() => runAfterInteractions(() => setIsSettled(true)), []);
  return isSettled;
}
