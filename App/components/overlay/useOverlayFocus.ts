import { useEffect } from 'react';
import type { HostInstance } from 'react-native';
import { useScreenReaderFocus } from '@/components/headers/useScreenReaderFocus';
import { lastPressedButton, moveScreenReaderFocus } from '@/platform/screenReader';

/**
 * Moves the focus of the phone's screen reader to a menu or loading overlay when it opens, and back to the button that
 * was pressed when it closes.
 */
export function useOverlayFocus(overlay: { current?: HostInstance | null }) {
  useScreenReaderFocus(overlay);
  useEffect(
    () => () => {
      void moveScreenReaderFocus(lastPressedButton);
    },
    [],
  );
}
