import { Dimensions, Platform } from 'react-native';

const { width, height } = Dimensions.get('screen');
const isLandscapeIPhone = Platform.OS === 'ios' && !Platform.isPad && width > height;
const HEIGHT = Platform.select({ ios: isLandscapeIPhone ? 32 : 44, android: 56, default: 64 });

/**
 * Minimum height of a header's title row. It depends on the orientation at app start, and stays the same when the phone
 * is rotated.
 */
export const getDefaultHeaderHeight = () => HEIGHT;
