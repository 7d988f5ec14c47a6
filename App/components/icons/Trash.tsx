import type { SvgProps } from 'react-native-svg';
import { Drawing } from './Drawing';

export const Trash = (props: SvgProps) => <Drawing name="trash" width={150} height={82} aria-hidden {...props} />;
