/** Does nothing, because in browsers the navigation library moves the focus to the new screen. */
export function useScreenReaderFocus() {}
