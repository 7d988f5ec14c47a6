import type { RefObject } from 'react';

/** Phones need nothing here: only text fields have a focus, and giving it back would open the keyboard. */
export function useFocusBack(_isThere = true) {}
export function focusOn(_field: RefObject<{ focus(): void } | null>) {}
