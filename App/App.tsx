import { Suspense, useEffect, useState } from 'react';
import { ActivityIndicator, LogBox, StyleSheet } from 'react-native';
import { Provider } from 'react-redux';
import './i18n/DateLocaleSetup';
// Imported early: uncaught errors are reported from here on.
import './platform/crashReports';
import './testBench';
import { GestureRoot } from './GestureRoot';
import { crashReports } from './platform/crashReports';
import { direction } from './platform/direction';
import { splash } from './platform/splash';
import { RootContainer } from './RootContainer';
import { type AppStore, ConfigureStore } from './store/configureStore';

// The navigation library still uses it; the app itself uses `platform/interactions`.
LogBox.ignoreLogs(['InteractionManager has been deprecated']);
splash.keep();

/**
 * With something beside the component here, a change to what the store is made of reloads the app while one develops:
 * a running store takes no new parts.
 */
export const AppIdentity = { name: 'Zellora', displayName: 'Zellora' };

/** Nothing is drawn, and nothing runs, before the store holds what the last run left. */
export function App() {
  const [store, setStore] = useState<AppStore>();
  useEffect(() => {
    ConfigureStore().then(setStore, crashReports.record);
  }, []);

  const waiting = <ActivityIndicator style={styles.fill} />;
  if (!store) return waiting;
  return (
    <Suspense fallback={waiting}>
      <GestureRoot style={styles.fill} {...direction.rootProps}>
        <Provider store={store} stabilityCheck="always" identityFunctionCheck="always">
          <RootContainer />
        </Provider>
      </GestureRoot>
    </Suspense>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
