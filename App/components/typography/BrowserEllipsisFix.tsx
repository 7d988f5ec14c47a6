type Props = {
  lines: number;
  /** The truncated text. The spacer is measured again when the text changes. */
  text: unknown;
};

/** Renders nothing on phones. In browsers, it reserves space for the "…" at the end of a truncated text. */
export const BrowserEllipsisFix = (_: Props) => null;
