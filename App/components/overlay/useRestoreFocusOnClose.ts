import type { RefObject } from 'react';

/**
 * `useRestoreFocusOnClose` and `focusInBrowser` do nothing on phones. Only text fields can have the focus there, and
 * focusing one would open the soft keyboard.
 */
export function useRestoreFocusOnClose(_isOpen = true) {}
export function focusInBrowser(_field: RefObject<{ focus(): void } | null>) {}
