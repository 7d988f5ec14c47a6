import { Platform } from 'react-native';

/** Android answers a press with a ripple; everywhere else the pressed thing changes its look. */
export const changesWhenPressed = Platform.OS !== 'android';
