import { SvgDrawing, type SvgDrawingProps } from './SvgDrawing';

export const Trash = (props: SvgDrawingProps) => (
  <SvgDrawing name="trash" width={150} height={82} aria-hidden {...props} />
);
