/** A browser runs a text as its page does, unless it is set apart. */
export const OwnDirection = ({ children }: { children: string }) => <bdi>{children}</bdi>;
