interface ScreenNavigation {
  isFocused(): boolean;
  addListener(type: 'focus', listener: () => void): () => void;
}

/**
 * Runs `callback` when the screen is focused: at once, or when the user returns, if for example a link has opened
 * another screen on top. Never runs it if the screen is closed.
 */
export function whenScreenFocused(navigation: ScreenNavigation, callback: () => void) {
  if (navigation.isFocused()) return callback();
  const unsubscribe = navigation.addListener('focus', () => {
    unsubscribe();
    // Check again, because an earlier listener may have navigated away.
    whenScreenFocused(navigation, callback);
  });
}
