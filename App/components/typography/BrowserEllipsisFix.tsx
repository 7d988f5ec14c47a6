type Props = {
  lines: number;
  /** The truncated text. When it changes, browsers measure again whether it needs the fix. */
  text: unknown;
};

/** Renders nothing on phones. In browsers, it reserves space for the "…" at the end of a truncated text. */
export const BrowserEllipsisFix = (_: Props) => null;
