import { SvgDrawing, type SvgDrawingProps } from './SvgDrawing';

const SIZE = { width: 22, height: 22 };

/** Badges that show whether the phone number of an account is verified. */
export const Verified = (props: SvgDrawingProps) => <SvgDrawing name="verified" {...SIZE} aria-hidden {...props} />;
export const UnVerified = (props: SvgDrawingProps) => <SvgDrawing name="unverified" {...SIZE} aria-hidden {...props} />;
