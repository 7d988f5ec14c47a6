import { SvgDrawing, type SvgDrawingProps } from './SvgDrawing';

export const CallFilled = (props: SvgDrawingProps) => (
  <SvgDrawing name="call-filled" width={24} height={24} color="black" aria-hidden {...props} />
);
