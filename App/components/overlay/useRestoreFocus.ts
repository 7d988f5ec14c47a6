import type { RefObject } from 'react';

/**
 * Both functions do nothing on phones: only text fields can be focused there, and restoring their focus would open the
 * keyboard.
 */
export function useRestoreFocus(_isOpen = true) {}
export function focusInBrowser(_field: RefObject<{ focus(): void } | null>) {}
