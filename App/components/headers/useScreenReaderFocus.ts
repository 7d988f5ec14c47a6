import { useEffect } from 'react';
import type { HostInstance } from 'react-native';
import { runAfterInteractions } from '@/platform/interactions';
import { moveScreenReaderFocus } from '@/platform/screenReader';

type Target = { current?: HostInstance | null };

/**
 * Moves the screen reader's focus to the title of a newly opened screen, or to an opened menu. Otherwise, the focus
 * would stay at the position of the last tap. When the component unmounts, the focus moves to `returnTarget`.
 */
export function useScreenReaderFocus(target: Target, returnTarget?: Target) {
  useEffect(() => runAfterInteractions(() => moveScreenReaderFocus(target)), [target]);
  useEffect(() => {
    if (!returnTarget) return;
    return () => {
      void moveScreenReaderFocus(returnTarget);
    };
  }, [returnTarget]);
}
