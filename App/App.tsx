import { configureStore } from '@reduxjs/toolkit';
import { useEffect, useState } from 'react';
import { ActivityIndicator } from 'react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { Provider } from 'react-redux';
import './i18n/DateLocaleSetup';
import './platform/testBench';
import { direction } from './platform/direction';
import { RootContainer } from './RootContainer';
import { setStore } from './services/storeHolder';
import { restoreState } from './store/persistence';
import { RootReducers } from './store/RootReducers';

const makeStore = async () => configureStore({ reducer: RootReducers, preloadedState: await restoreState() });
type Store = Awaited<ReturnType<typeof makeStore>>;

export function App() {
  const [store, keepStore] = useState<Store>();
  useEffect(() => {
    makeStore().then((made) => {
      setStore(made);
      keepStore(made);
    });
  }, []);
  if (!store) return <ActivityIndicator style={{ flex: 1 }} />;
  return (
    <GestureHandlerRootView style={{ flex: 1 }} {...direction.rootProps}>
      <Provider store={store}>
        <RootContainer />
      </Provider>
    </GestureHandlerRootView>
  );
}
