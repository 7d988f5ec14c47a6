import { configureStore } from '@reduxjs/toolkit';
import { OffersApi } from '@rewards/forStore';
import createSagaMiddleware from 'redux-saga';
import { DebugFlags } from '@/config/DebugFlags';
import { SharedApi } from '@/services/SharedApi';
import { setStore } from '@/services/storeHolder';
import { onReconnect } from '@/utils/connection';
import { actionListenerMiddleware } from './actionListeners';
import { AdOptionsTypes } from './adOptions/slice';
import { root } from './bindings';
import { persistState, restoreState } from './persistence';
import { RootReducers, type RootState } from './RootReducers';
import { StartupActions } from './startup/slice';

/**
 * Options of Redux Toolkit's serializability check, which only runs in development. It skips the large option lists,
 * because checking them is slow.
 */
const serializableCheck = {
  ignoredActions: [AdOptionsTypes.ADD_FEATURES],
  ignoredPaths: ['optionsList.options', 'optionsList.filterValues'],
  warnAfter: 50,
};

function createStore(preloadedState: RootState) {
  const sagaMiddleware = createSagaMiddleware();
  const store = configureStore({
    reducer: RootReducers,
    preloadedState,
    // Immer already freezes the state, so the slow check for mutations isn't needed.
    middleware: (getDefaultMiddleware) =>
      getDefaultMiddleware({ serializableCheck, immutableCheck: false }).concat(
        actionListenerMiddleware,
        SharedApi.middleware,
        OffersApi.middleware,
        sagaMiddleware,
      ),
    devTools: DebugFlags.useDevTool,
  });
  return { store, sagaMiddleware };
}

export async function ConfigureStore() {
  const { store, sagaMiddleware } = createStore(await restoreState());
  setStore(store);
  persistState(store);
  sagaMiddleware.run(root);
  onReconnect(() => store.dispatch(StartupActions.reconnected()));
  return store;
}

export type AppStore = Awaited<ReturnType<typeof ConfigureStore>>;
