import { type ComponentRef, type RefObject, useEffect } from 'react';
import type { View } from 'react-native';

const ARROW_KEY_STEPS: Record<string, number> = { ArrowDown: 1, ArrowUp: -1 };

/** Focuses the next (`step` 1) or previous (-1) entry of the open menu. After the last entry comes the first one. */
function moveFocus(step: number) {
  const menu = document.activeElement?.closest('[aria-modal]');
  const entries = [...(menu?.querySelectorAll<HTMLElement>('[tabindex="0"]') ?? [])];
  const focusedIndex = entries.findIndex((entry) => entry.matches(':focus'));
  if (focusedIndex < 0) entries.at(step > 0 ? 0 : -1)?.focus();
  else entries.at((focusedIndex + step) % entries.length)?.focus();
}

/** Keyboard support for menus: focuses the menu, moves the focus with the arrow keys, and closes it with Escape. */
export function useOverlayKeyHandlers(panel: RefObject<ComponentRef<typeof View> | null>, onClose: () => void) {
  useEffect(() => panel.current?.focus(), [panel]);
  useEffect(() => {
    const handleKeyDown = (event: KeyboardEvent) => {
      const step = ARROW_KEY_STEPS[event.key];
      if (!step && event.key !== 'Escape') return;
      event.stopPropagation();
      event.preventDefault();
      if (step) moveFocus(step);
      else onClose();
    };
    document.addEventListener('keydown', handleKeyDown, true);
    return () => document.removeEventListener('keydown', handleKeyDown, true);
  }, [onClose]);
}
