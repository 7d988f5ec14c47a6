import { createNextState, type Draft, type UnknownAction } from '@reduxjs/toolkit';

/** Action creators by name. Each returns the fields of its action, without the type. */
type Creators = Record<string, (...args: never[]) => object>;

/** Converts a creator's name to the action type: `uploadAdFiles` becomes `UPLOAD_AD_FILES`. */
type TypeName<Name extends string, Converted extends string = ''> = Name extends `${infer Head}${infer Tail}`
  ? TypeName<Tail, `${Converted}${Head extends Lowercase<Head> ? '' : '_'}${Uppercase<Head>}`>
  : Converted;

type Feature<State, A extends Creators> = {
  Actions: { [K in keyof A & string]: (...args: Parameters<A[K]>) => { type: TypeName<K> } & ReturnType<A[K]> };
  Types: { [K in keyof A & string as TypeName<K>]: TypeName<K> };
  Reducer: (state: State | undefined, action: UnknownAction) => State;
};

/** Handles one type of action, as in Redux Toolkit: it changes the state in place or returns a new one. */
type CaseReducer<State, Fields> = (
  state: State,
  action: { type: string } & Fields,
  // biome-ignore lint/suspicious/noConfusingVoidType: most cases return nothing
) => State | void;

const toActionType = (name: string) => name.replace(/[A-Z]/g, '_$&').toUpperCase();

/**
 * Creates a store slice from its initial state, its action creators, and a case reducer for each action (`on`). An
 * action creator `loadAds` gets the action type `LOAD_ADS`.
 */
export function feature<State extends object, A extends Creators>(table: {
  state: State;
  actions: A;
  on: { [K in keyof A]?: CaseReducer<State, ReturnType<A[K]>> };
}): Feature<State, A> {
  const Actions: Creators = {};
  const Types: Record<string, string> = {};
  const caseReducers = new Map<string, (typeof table.on)[string]>();
  for (const [name, createPayload] of Object.entries(table.actions)) {
    const type = toActionType(name);
    Actions[name] = (...args) => ({ type, ...createPayload(...args) });
    Types[type] = type;
    caseReducers.set(type, table.on[name]);
  }

  function Reducer(state: State = table.state, action: UnknownAction) {
    const caseReducer = caseReducers.get(action.type);
    if (!caseReducer) return state;
    // Immer gives the case reducer a draft, so that it can change the state in place.
    return createNextState(state, (draft) => caseReducer(draft as State, action as never) as Draft<State>);
  }
  // TypeScript can't infer keys that are set in a loop, so the type is asserted.
  return { Actions, Types, Reducer } as unknown as Feature<State, A>;
}

export const createEmptyPayload = () => ({});

export const createErrorPayload = (error: string) => ({ error });

type LoadingState = { fetching: boolean; error: string };

export const startLoading = (state: LoadingState) => {
  state.fetching = true;
  state.error = '';
};
export const clearLoadingState = (state: LoadingState) => {
  state.fetching = false;
  state.error = '';
};
export const setError = (state: LoadingState, { error }: { error: string }) => {
  state.fetching = false;
  state.error = error;
};

type ListLoadingState = LoadingState & { refreshing: boolean };

/** After pull-to-refresh, lists set `refreshing` instead of `fetching`, because they show a different spinner. */
export const startListLoading = (state: ListLoadingState, { refreshing }: { refreshing: boolean }) => {
  state.fetching = !refreshing;
  state.refreshing = refreshing;
  state.error = '';
};
export const clearListLoadingState = (state: ListLoadingState) => {
  clearLoadingState(state);
  state.refreshing = false;
};
export const setListError = (state: ListLoadingState, failure: { error: string }) => {
  setError(state, failure);
  state.refreshing = false;
};

/**
 * For a state that contains one list at a time, such as the ads of one seller. `listKey` identifies the list. When it
 * changes, the state is reset, so that the previous list is never shown in place of the new one.
 */
export function switchListAndStartLoading<State extends ListLoadingState & { listKey: string }>(
  state: State,
  emptyState: State,
  request: { refreshing: boolean; listKey: string },
) {
  if (state.listKey !== request.listKey) Object.assign(state, emptyState, { listKey: request.listKey });
  startListLoading(state, request);
}
