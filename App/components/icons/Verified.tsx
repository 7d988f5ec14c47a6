import { Drawing, type DrawingProps } from './Drawing';

const SIZE = { width: 22, height: 22 };

/** Badges for accounts with a verified and with an unverified phone number. */
export const Verified = (props: DrawingProps) => <Drawing name="verified" {...SIZE} aria-hidden {...props} />;
export const UnVerified = (props: DrawingProps) => <Drawing name="unverified" {...SIZE} aria-hidden {...props} />;
