import { Platform } from 'react-native';

/** Android shows a ripple effect on press, so only other platforms need a pressed style. */
export const platformNeedsPressedStyle = Platform.OS !== 'android';
