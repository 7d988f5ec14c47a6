import { Suspense, useEffect, useState } from 'react';
import { ActivityIndicator, LogBox, StyleSheet } from 'react-native';
import { Provider } from 'react-redux';
import './i18n/DateLocaleSetup';
// Imported before the modules below, so that it can report errors that they throw while loading.
import './platform/crashReports';
import './testBench';
import { GestureRoot } from './GestureRoot';
import { crashReports } from './platform/crashReports';
import { layoutDirection } from './platform/layoutDirection';
import { splash } from './platform/splash';
import { RootContainer } from './RootContainer';
import { type AppStore, ConfigureStore } from './store/configureStore';

// Hides a warning that the app can't avoid: React Navigation still uses the deprecated `InteractionManager`.
LogBox.ignoreLogs(['InteractionManager has been deprecated']);
splash.keepVisible();

/**
 * Name and display name of the app. Keep this export in this file: since it isn't a component, Fast Refresh reloads the
 * whole app when the store's code changes. Otherwise, the running store would keep its old reducers.
 */
export const AppIdentity = { name: 'Zellora', displayName: 'Zellora' };

/** The root component. It shows a spinner until the store has loaded its persisted state. */
export function App() {
  const [store, setStore] = useState<AppStore>();
  useEffect(() => {
    ConfigureStore().then(setStore, crashReports.record);
  }, []);

  const spinner = <ActivityIndicator style={styles.fill} />;
  if (!store) return spinner;
  return (
    <Suspense fallback={spinner}>
      <GestureRoot style={styles.fill} {...layoutDirection.rootProps}>
        <Provider store={store} stabilityCheck="always" identityFunctionCheck="always">
          <RootContainer />
        </Provider>
      </GestureRoot>
    </Suspense>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
