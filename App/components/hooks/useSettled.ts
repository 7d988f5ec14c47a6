import { useEffect, useState } from 'react';
import { afterInteractions } from '@/platform/interactions';

/**
 * Returns false until the screen's opening transition has ended, to delay rendering that would make the transition
 * stutter.
 */
export function useSettled() {
  const [isSettled, setIsSettled] = useState(false);
  useEffect(() => afterInteractions(() => setIsSettled(true)), []);
  return isSettled;
}
