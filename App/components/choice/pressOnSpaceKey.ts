/** Returns props that let the space key toggle a checkbox in browsers. Phones don't need any. */
export const pressOnSpaceKey: (press?: () => void) => object = () => ({});
