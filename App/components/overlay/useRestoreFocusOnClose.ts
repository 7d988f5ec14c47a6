import type { RefObject } from 'react';

/**
 * Both functions only work in browsers. On phones, only text fields can have the focus, and focusing one would open the
 * keyboard.
 */
export function useRestoreFocusOnClose(_isOpen = true) {}
export function focusInBrowser(_target: RefObject<{ focus(): void } | null>) {}
