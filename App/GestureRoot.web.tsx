/** Browsers need no gesture root around the app; the few screens with gestures load their own. */
export { View as GestureRoot } from 'react-native';
