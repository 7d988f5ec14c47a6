/** In a browser a text runs as its page does, unless it is set apart. */
export const OwnDirection = ({ children }: { children: string }) => <bdi>{children}</bdi>;
