import type { TextStyle } from 'react-native';

export const platformStyle: TextStyle = {};
