import { type RefObject, useEffect } from 'react';

/** What has had the focus and is still there, the newest last. */
let trail: HTMLElement[] = [];

if (typeof document !== 'undefined') {
  document.addEventListener('focusin', ({ target }) => {
    const others = trail.filter((one) => one.isConnected && one !== target);
    trail = target instanceof HTMLElement ? [...others, target] : others;
  });
}

function goBack() {
  // What is hidden, disabled or gone does not take it.
  const takes = (element: HTMLElement) => {
    element.focus({ preventScroll: true });
    return document.activeElement === element;
  };
  if (document.activeElement === document.body) trail.findLast(takes);
}

/** A focus that was lost to a dialog, a menu or a busy form is back where it was once that is over. */
export function useFocusBack(isThere = true) {
  useEffect(() => (isThere ? goBack : undefined), [isThere]);
}

/** For a button that is gone once it is pressed. */
export const focusOn = (field: RefObject<{ focus(): void } | null>) => field.current?.focus();
