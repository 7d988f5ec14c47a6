import type { TextStyle } from 'react-native';

export const webInputStyle: TextStyle = {};
