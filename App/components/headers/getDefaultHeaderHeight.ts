import { Dimensions, Platform } from 'react-native';

const { width, height } = Dimensions.get('screen');
const isFlatPhone = Platform.OS === 'ios' && !Platform.isPad && width > height;
const HEIGHT = Platform.select({ ios: isFlatPhone ? 32 : 44, android: 56, default: 64 });

/** The least height of a header's title row. Turning the phone does not change it. */
export const getDefaultHeaderHeight = () => HEIGHT;
