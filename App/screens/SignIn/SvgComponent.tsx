import { Drawing, type DrawingProps } from '@/components/icons/Drawing';

/** The fingerprint icon for biometric sign-in. */
export const SvgComponent = ({ color = '#9c9c9c', ...props }: DrawingProps) => (
  <Drawing name="fingerprint" color={color} aria-hidden {...props} />
);
