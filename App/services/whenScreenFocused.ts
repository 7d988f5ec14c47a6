interface ScreenNavigation {
  isFocused(): boolean;
  addListener(type: 'focus', listener: () => void): () => void;
}

/**
 * Runs `callback` at once if the screen is focused. Otherwise waits until the user returns to the screen, for example
 * from one that a link has opened on top. If the screen is closed first, `callback` never runs.
 */
export function whenScreenFocused(navigation: ScreenNavigation, callback: () => void) {
  if (navigation.isFocused()) return callback();
  const unsubscribe = navigation.addListener('focus', () => {
    unsubscribe();
    // Check again, because an earlier listener may have navigated away.
    whenScreenFocused(navigation, callback);
  });
}
