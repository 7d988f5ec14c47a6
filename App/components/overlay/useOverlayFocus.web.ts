import { useRestoreFocusOnClose } from './useRestoreFocusOnClose';

/** In browsers, moves the keyboard focus back to the previous element when a menu or loading overlay closes. */
export const useOverlayFocus = () => useRestoreFocusOnClose();
export const useDialogFocus = () => useRestoreFocusOnClose();
