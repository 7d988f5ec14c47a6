type Props = {
  lines: number;
  /** What the text says: it is measured again when it changes. */
  text: unknown;
};

/** Phones cut a text where it ends, whichever side that is. */
export const EllipsisRoom = (_: Props) => null;
