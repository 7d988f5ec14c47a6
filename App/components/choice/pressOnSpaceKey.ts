/** In browsers, returns a key handler that lets the space key toggle a checkbox. Phones don't need it. */
export const pressOnSpaceKey: (press?: () => void) => object = () => ({});
