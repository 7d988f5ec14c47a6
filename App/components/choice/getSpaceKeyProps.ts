/** Returns no props. Only browsers need a handler for the space key: see `getSpaceKeyProps.web.ts`. */
export const getSpaceKeyProps: (press?: () => void) => object = () => ({});
