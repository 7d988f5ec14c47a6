import { runAfterInteractions } from '@/platform/interactions';
import { lastPressed, moveScreenReader } from '@/platform/screenReader';

/** The screens below the current one, and the button on each that opened the next one. */
const openers: { screen?: string; button: typeof lastPressed.current }[] = [];
let currentScreen: string | undefined;

/**
 * On phones, moves the focus of the screen reader: when the user returns to a screen, to the button that was pressed
 * there. In browsers, it moves the keyboard focus.
 */
export const keyboardFocusManager = {
  handleScreenChange(screen?: string) {
    if (screen === currentScreen) return;
    const index = openers.findIndex((opener) => opener.screen === screen);
    if (index >= 0) {
      const [opener] = openers.splice(index);
      runAfterInteractions(() => moveScreenReader({ current: opener?.button }));
    } else if (lastPressed.current) openers.push({ screen: currentScreen, button: lastPressed.current });
    currentScreen = screen;
    lastPressed.current = undefined;
  },
};
