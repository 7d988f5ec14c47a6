import type { RefObject } from 'react';

/**
 * Only browsers need this: on phones only text fields can be focused, and restoring their focus would open the
 * keyboard.
 */
export function useRestoreFocus(_isOpen = true) {}
export function focusInBrowser(_field: RefObject<{ focus(): void } | null>) {}
