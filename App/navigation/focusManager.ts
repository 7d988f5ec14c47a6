import { runAfterInteractions } from '@/platform/interactions';
import { lastPressedButton, moveScreenReaderFocus } from '@/platform/screenReader';

/** The screens below the current one, and the button on each that opened the next one. */
const openers: { screen?: string; button: typeof lastPressedButton.current }[] = [];
let currentScreen: string | undefined;

/**
 * On phones, moves the focus of the screen reader: when the user returns to a screen, to the button that was pressed
 * there. In browsers, it moves the keyboard focus.
 */
export const focusManager = {
  handleScreenChange(screen?: string) {
    if (screen === currentScreen) return;
    const index = openers.findIndex((opener) => opener.screen === screen);
    const isReturning = index >= 0;
    if (isReturning) {
      // Also removes the screens that were above this one.
      const [opener] = openers.splice(index);
      runAfterInteractions(() => moveScreenReaderFocus({ current: opener?.button }));
    } else if (lastPressedButton.current) {
      openers.push({ screen: currentScreen, button: lastPressedButton.current });
    }
    currentScreen = screen;
    lastPressedButton.current = undefined;
  },
};
