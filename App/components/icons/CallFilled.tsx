import { Drawing, type DrawingProps } from './Drawing';

export const CallFilled = (props: DrawingProps) => (
  <Drawing name="call-filled" width={24} height={24} color="black" aria-hidden {...props} />
);
