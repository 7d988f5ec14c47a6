/** The space key ticks a box in a browser; phones have no say in it. */
export const spaceKey: (press?: () => void) => object = () => ({});
