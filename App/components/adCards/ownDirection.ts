import type { TextStyle } from 'react-native';

/** Stands on the reading side, and runs as its own letters do. */
export const ownDirection: TextStyle = { writingDirection: 'auto' };
