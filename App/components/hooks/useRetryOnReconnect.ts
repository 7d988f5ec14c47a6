import { useEffect, useEffectEvent } from 'react';
import { onReconnect } from '@/utils/connection';

/** While `hasFailed` is true, calls `retry` as soon as the network is back. */
export function useRetryOnReconnect(hasFailed: boolean, retry: (() => void) | undefined) {
  const handleReconnect = useEffectEvent(() => retry?.());
  useEffect(() => {
    if (hasFailed) return onReconnect(handleReconnect);
  }, [hasFailed]);
}
