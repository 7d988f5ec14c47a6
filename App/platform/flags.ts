import { Platform } from 'react-native';
import { layoutDirection } from './layoutDirection';

export const __iOS__: boolean = Platform.OS === 'ios';
export const __ANDROID__: boolean = Platform.OS === 'android';
export const platformName: 'android' | 'ios' = __iOS__ ? 'ios' : 'android';
export const isRTL: boolean = layoutDirection.isRTL;
