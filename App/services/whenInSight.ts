interface Page {
  isFocused(): boolean;
  addListener(type: 'focus', listener: () => void): () => void;
}

/**
 * Goes on from a page once an answer is there: at once, or when the user is back, if a link has opened another page over
 * it meanwhile. A page that was closed goes nowhere.
 */
export function whenInSight(page: Page, goOn: () => void) {
  if (page.isFocused()) return goOn();
  const stop = page.addListener('focus', () => {
    stop();
    // What has waited longer may have left already.
    whenInSight(page, goOn);
  });
}
