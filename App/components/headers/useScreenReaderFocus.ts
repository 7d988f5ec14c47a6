import { useEffect } from 'react';
import type { HostInstance } from 'react-native';
import { runAfterInteractions } from '@/platform/interactions';
import { moveScreenReaderFocus } from '@/platform/screenReader';

/**
 * Moves the screen reader's focus to the title of a newly opened screen, or to an opened menu. Otherwise, the focus
 * would stay at the position of the last tap.
 */
export function useScreenReaderFocus(target: { current?: HostInstance | null }) {
  useEffect(() => runAfterInteractions(() => moveScreenReaderFocus(target)), [target]);
}
