/** In a browser the space key ticks a box; phones need nothing for it. */
export const spaceKey: (press?: () => void) => object = () => ({});
