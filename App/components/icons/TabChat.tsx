import { SvgDrawing, type SvgDrawingProps } from './SvgDrawing';

export const TabChat = (props: SvgDrawingProps) => (
  <SvgDrawing name="tab-chat" width={24} height={24} color="black" aria-hidden {...props} />
);
