import { useEffect } from 'react';

const ARROW_KEY_STEPS: Record<string, number> = { ArrowDown: 1, ArrowUp: -1 };

/** Focuses the next (`step` 1) or previous (-1) entry of the open menu. After the last entry comes the first one. */
function moveFocus(step: number) {
  const menu = document.activeElement?.closest('[aria-modal]');
  const entries = [...(menu?.querySelectorAll<HTMLElement>('[tabindex="0"]') ?? [])];
  const focusedIndex = entries.findIndex((entry) => entry.matches(':focus'));
  if (focusedIndex < 0) entries.at(step > 0 ? 0 : -1)?.focus();
  else entries.at((focusedIndex + step) % entries.length)?.focus();
}

/** Keyboard support for an open menu: the arrow keys move the focus, and Escape closes the menu. */
export function useOverlayKeyHandlers(onClose: () => void) {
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
