/** Phones run a text as its letters do. */
export const OwnDirection = ({ children }: { children: string }) => children;
