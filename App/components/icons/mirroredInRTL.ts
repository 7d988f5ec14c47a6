import type { TextStyle } from 'react-native';
import { isRTL } from '@/platform/flags';

export const mirroredInRTL: TextStyle | undefined = isRTL ? { transform: [{ scaleX: -1 }] } : undefined;
