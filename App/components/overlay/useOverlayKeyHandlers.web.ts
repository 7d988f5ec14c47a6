import { type ComponentRef, type RefObject, useEffect } from 'react';
import type { View } from 'react-native';

const ARROW_KEY_STEPS: Record<string, number> = { ArrowDown: 1, ArrowUp: -1 };

function moveFocus(step: number) {
  const panel = document.activeElement?.closest('[aria-modal]');
  const focusableElements = [...(panel?.querySelectorAll<HTMLElement>('[tabindex="0"]') ?? [])];
  const focusedIndex = focusableElements.findIndex((element) => element.matches(':focus'));
  focusableElements.at((Math.max(focusedIndex, step < 0 ? 0 : -1) + step) % focusableElements.length)?.focus();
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
