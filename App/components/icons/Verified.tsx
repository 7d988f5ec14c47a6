import { Drawing, type DrawingProps } from './Drawing';

const SIZE = { width: 22, height: 22 };

/** The badges of an account whose phone number is proven, and of one whose is not. */
export const Verified = (props: DrawingProps) => <Drawing name="verified" {...SIZE} aria-hidden {...props} />;
export const UnVerified = (props: DrawingProps) => <Drawing name="unverified" {...SIZE} aria-hidden {...props} />;
