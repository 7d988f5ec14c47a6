import { useContext, useEffect } from 'react';
import type { HostInstance } from 'react-native';
import { useScreenReaderFocus } from '@/components/headers/useScreenReaderFocus';
import { PressedButtonContext } from '@/components/Pressable';
import { moveScreenReaderFocus } from '@/platform/screenReader';

type Overlay = { current?: HostInstance | null };

/** The open dialogs, menus and loading overlays, the latest one last. */
const openOverlays: Overlay[] = [];

/** Moves the screen reader's focus back to the button that was pressed when the overlay closes. */
function useReturnToPressedButton(overlay: Overlay) {
  const pressedButton = useContext(PressedButtonContext);
  useEffect(() => {
    openOverlays.push(overlay);
    return () => {
      // A menu can open a dialog and close afterwards: the focus then stays in the dialog.
      const isLatest = openOverlays.at(-1) === overlay;
      openOverlays.splice(openOverlays.indexOf(overlay), 1);
      if (isLatest && pressedButton) void moveScreenReaderFocus(pressedButton);
    };
  }, [overlay, pressedButton]);
}

/**
 * Moves the focus of the phone's screen reader to a menu or loading overlay when it opens, and back to the button that
 * was pressed when it closes.
 */
export function useOverlayFocus(overlay: Overlay) {
  useScreenReaderFocus(overlay);
  useReturnToPressedButton(overlay);
}

/** Does the same for a dialog, whose content may be hidden until `hasOpened` is true. */
export function useDialogFocus(dialog: Overlay, hasOpened: boolean) {
  useEffect(() => {
    if (hasOpened) void moveScreenReaderFocus(dialog);
  }, [dialog, hasOpened]);
  useReturnToPressedButton(dialog);
}
