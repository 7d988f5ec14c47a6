import { StatusBar } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

/** The room that the status bar takes: the safe area's, else what Android reports, else none. */
export const useSafeAreaTop = () => useSafeAreaInsets().top || StatusBar.currentHeight || 0;
