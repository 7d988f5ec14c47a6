import { View } from 'react-native';

/** A browser hands out touches itself; the screens that need the gesture system bring it along. */
export const GestureRoot = View;
