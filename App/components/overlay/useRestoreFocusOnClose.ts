import type { RefObject } from 'react';

/**
 * These functions only have an effect in browsers. On phones, only text fields can have the focus, and restoring it
 * would open the soft keyboard.
 */
export function useRestoreFocusOnClose(_isOpen = true) {}
export function focusInBrowser(_field: RefObject<{ focus(): void } | null>) {}
