import { Drawing, type DrawingProps } from './Drawing';

export const Trash = (props: DrawingProps) => <Drawing name="trash" width={150} height={82} aria-hidden {...props} />;
