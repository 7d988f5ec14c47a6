/** Only browsers need these props, so `getSpaceKeyProps.web.ts` replaces this function there. */
export const getSpaceKeyProps: (press?: () => void) => object = () => ({});
