import type { HostInstance } from 'react-native';
import { runAfterInteractions } from '@/platform/interactions';
import { lastPressedButton, moveScreenReaderFocus } from '@/platform/screenReader';

/**
 * The screens below the current one, and the button on each that opened the next one. The references are weak: nobody
 * returns to the screens from before a sign-out, and each button would keep parts of its screen in memory.
 */
const openers: { screen?: string; button: WeakRef<HostInstance> }[] = [];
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
      runAfterInteractions(() => moveScreenReaderFocus({ current: opener?.button.deref() }));
    } else if (lastPressedButton.current) {
      openers.push({ screen: currentScreen, button: new WeakRef(lastPressedButton.current) });
    }
    currentScreen = screen;
    lastPressedButton.current = undefined;
  },
};
