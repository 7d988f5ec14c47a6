import { StatusBar } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

/** Height of the status bar: the top safe area, or the height that Android reports if there is none. */
export const useSafeAreaTop = () => useSafeAreaInsets().top || StatusBar.currentHeight || 0;
