import { useColorScheme } from 'react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { RootNavigator } from './navigation/RootNavigator';
import { navigationRef } from './services/navigation';
import { ZelTheme } from './theme';

/** The shell around the navigator. */
export function RootContainer() {
  const dark = useColorScheme() === 'dark';
  return (
    <SafeAreaProvider>
      <RootNavigator ref={navigationRef} documentTitle={{ enabled: false }} theme={ZelTheme[dark ? 'Dark' : 'Light']} />
    </SafeAreaProvider>
  );
}
