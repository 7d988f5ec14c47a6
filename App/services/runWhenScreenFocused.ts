interface ScreenNavigation {
  isFocused(): boolean;
  addListener(type: 'focus', listener: () => void): () => void;
}

/**
 * Runs `callback` immediately if the screen is focused, otherwise when the user returns to the screen. If the screen is
 * closed instead, `callback` never runs.
 */
export function runWhenScreenFocused(navigation: ScreenNavigation, callback: () => void) {
  if (navigation.isFocused()) return callback();
  const unsubscribe = navigation.addListener('focus', () => {
    unsubscribe();
    // Check the focus again, because another listener may have opened a different screen.
    runWhenScreenFocused(navigation, callback);
  });
}
