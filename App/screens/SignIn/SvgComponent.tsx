import { SvgDrawing, type SvgDrawingProps } from '@/components/icons/SvgDrawing';

/** The fingerprint icon for biometric sign-in. */
export const SvgComponent = ({ color = '#9c9c9c', ...props }: SvgDrawingProps) => (
  <SvgDrawing name="fingerprint" color={color} aria-hidden {...props} />
);
