import { type RefObject, useEffect } from 'react';
import type { View } from 'react-native';

/** Keyboards enter an open menu, leave it with Escape, and are back at its button. */
export function useOverlayKeys(panel: RefObject<View | null>, anchor: RefObject<View | null>, onClose: () => void) {
  useEffect(() => {
    const button = anchor.current;
    panel.current?.focus();
    return () => button?.focus();
  }, [panel, anchor]);
  useEffect(() => {
    const close = (event: KeyboardEvent) => {
      if (event.key !== 'Escape') return;
      event.stopPropagation();
      onClose();
    };
    document.addEventListener('keydown', close, true);
    return () => document.removeEventListener('keydown', close, true);
  }, [onClose]);
}
