import { StatusBar } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

/** Height of the status bar. `StatusBar.currentHeight` is for Android devices that report no top safe area. */
export const useSafeAreaTop = () => useSafeAreaInsets().top || StatusBar.currentHeight || 0;
