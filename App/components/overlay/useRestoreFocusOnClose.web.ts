import { type RefObject, useEffect } from 'react';

/** The elements that had the focus and are still in the document, most recent last. */
let focusHistory: HTMLElement[] = [];

if (typeof document !== 'undefined') {
  document.addEventListener('focusin', ({ target }) => {
    const others = focusHistory.filter((element) => element.isConnected && element !== target);
    focusHistory = target instanceof HTMLElement ? [...others, target] : others;
  });
}

function restoreFocus() {
  // Hidden, disabled and removed elements can't get the focus.
  const tryFocus = (element: HTMLElement) => {
    element.focus({ preventScroll: true });
    return document.activeElement === element;
  };
  if (document.activeElement === document.body) focusHistory.findLast(tryFocus);
}

/**
 * Moves the focus back to the previous element when a dialog, menu or loading overlay closes, that is, when the
 * component unmounts or `isOpen` becomes false.
 */
export function useRestoreFocusOnClose(isOpen = true) {
  useEffect(() => (isOpen ? restoreFocus : undefined), [isOpen]);
}

/**
 * Moves the keyboard focus to an opened menu, or to a field after a press on its "Clear" button: the button disappears,
 * and the focus would be lost.
 */
export const focusInBrowser = (target: RefObject<{ focus(): void } | null>) => target.current?.focus();
