/** Phones read the direction of a text from its letters. */
export const OwnDirection = ({ children }: { children: string }) => children;
