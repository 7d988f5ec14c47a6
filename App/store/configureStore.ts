import { configureStore } from '@reduxjs/toolkit';
import { OffersApi } from '@rewards/forStore';
import createSagaMiddleware from 'redux-saga';
import { DebugFlags } from '@/config/DebugFlags';
import { SharedApi } from '@/services/SharedApi';
import { setStore } from '@/services/storeHolder';
import { onReconnect } from '@/utils/connection';
import { AdOptionsTypes } from './adOptions/slice';
import { answers } from './answers';
import { root } from './bindings';
import { keepState, restoreState } from './persistence';
import { RootReducers, type RootState } from './RootReducers';
import { StartupActions } from './startup/slice';

/** The option lists are large, and come from one place. */
const serializableCheck = {
  ignoredActions: [AdOptionsTypes.ADD_FEATURES],
  ignoredPaths: ['optionsList.options', 'optionsList.filterValues'],
  warnAfter: 50,
};

function CreateStore(preloadedState: RootState) {
  const tasks = createSagaMiddleware();
  const store = configureStore({
    reducer: RootReducers,
    preloadedState,
    // Immer freezes what reducers make, so nothing need look for changes from outside.
    middleware: (standard) =>
      standard({ serializableCheck, immutableCheck: false }).concat(
        answers,
        SharedApi.middleware,
        OffersApi.middleware,
        tasks,
      ),
    devTools: DebugFlags.useDevTool,
  });
  return { store, tasks };
}

/** The app's one store, with what the last run left. No task starts before that is back in place. */
export async function ConfigureStore() {
  const { store, tasks } = CreateStore(await restoreState());
  setStore(store);
  keepState(store);
  tasks.run(root);
  onReconnect(() => store.dispatch(StartupActions.reconnected()));
  return store;
}

export type AppStore = Awaited<ReturnType<typeof ConfigureStore>>;
