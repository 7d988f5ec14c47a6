type Props = {
  lines: number;
  /** The text, which is measured again when it changes. */
  text: unknown;
};

/** Renders nothing on phones, which put the ellipsis in the right place in both writing directions. */
export const EllipsisSpacer = (_: Props) => null;
