import type { RefObject } from 'react';

/** Phones have no focus to lose, and a field that takes it would open the keyboard. */
export function useFocusBack(_isThere = true) {}
export function focusOn(_field: RefObject<{ focus(): void } | null>) {}
