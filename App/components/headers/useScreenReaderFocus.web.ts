/** Browsers don't need this: there, the navigation moves the focus to the new screen. */
export function useScreenReaderFocus() {}
