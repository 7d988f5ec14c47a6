import { Drawing, type DrawingProps } from './Drawing';

export const TabChat = (props: DrawingProps) => (
  <Drawing name="tab-chat" width={24} height={24} color="black" aria-hidden {...props} />
);
