/** Browsers need no gesture root around the app; the few screens with gestures have their own. */
export { View as GestureRoot } from 'react-native';
