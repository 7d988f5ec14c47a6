/** Returns props that let the space key toggle a checkbox in browsers. Phones need none. */
export const getSpaceKeyProps: (press?: () => void) => object = () => ({});
