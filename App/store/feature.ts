import { createNextState, type Draft, type UnknownAction } from '@reduxjs/toolkit';

/** Each creator turns its arguments into the fields that its action carries. */
type Creators = Record<string, (...args: never[]) => object>;

/** `uploadAdFiles` gives `UPLOAD_AD_FILES`. */
type TypeName<Name extends string, Done extends string = ''> = Name extends `${infer Head}${infer Tail}`
  ? TypeName<Tail, `${Done}${Head extends Lowercase<Head> ? '' : '_'}${Uppercase<Head>}`>
  : Done;

type Feature<State, A extends Creators> = {
  Actions: { [K in keyof A & string]: (...args: Parameters<A[K]>) => { type: TypeName<K> } & ReturnType<A[K]> };
  Types: { [K in keyof A & string as TypeName<K>]: TypeName<K> };
  Reducer: (state: State | undefined, action: UnknownAction) => State;
};

/** A case changes the state that it is given, or returns another. */
type Case<State, Fields> = (
  state: State,
  action: { type: string } & Fields,
  // biome-ignore lint/suspicious/noConfusingVoidType: most cases return nothing
) => State | void;

const typeName = (name: string) => name.replace(/[A-Z]/g, '_$&').toUpperCase();

/**
 * A feature's actions, action types and reducer out of one table: its first state, its action creators, and what each
 * action changes.
 */
export function feature<State extends object, A extends Creators>(table: {
  state: State;
  actions: A;
  on: { [K in keyof A]?: Case<State, ReturnType<A[K]>> };
}): Feature<State, A> {
  const names = Object.keys(table.actions);
  const cases = new Map(names.map((name) => [typeName(name), table.on[name]]));
  const creator =
    (name: string) =>
    (...args: never[]) => ({ type: typeName(name), ...table.actions[name]?.(...args) });
  const built = {
    Actions: Object.fromEntries(names.map((name) => [name, creator(name)])),
    Types: Object.fromEntries(names.map((name) => [typeName(name), typeName(name)])),
    Reducer: (state: State = table.state, action: UnknownAction) => {
      const change = cases.get(action.type);
      return change
        ? createNextState(state, (draft) => change(draft as State, action as never) as Draft<State>)
        : state;
    },
  };
  // The compiler cannot follow names into keys; the table's own types say what came out.
  return built as unknown as Feature<State, A>;
}

/** The fields of an action that carries none. */
export const none = () => ({});

/** The fields of a failure. */
export const failure = (error: string) => ({ error });

type Busy = { fetching: boolean; error: string };

/** A request starts, ends well, or fails with a text. */
export const begin = (state: Busy) => {
  state.fetching = true;
  state.error = '';
};
export const end = (state: Busy) => {
  state.fetching = false;
  state.error = '';
};
export const fail = (state: Busy, { error }: { error: string }) => {
  state.fetching = false;
  state.error = error;
};

type BusyList = Busy & { refreshing: boolean };

/** The same for a list that can also be pulled to refresh, which shows another sign of being busy. */
export const beginList = (state: BusyList, { refreshing }: { refreshing: boolean }) => {
  state.fetching = !refreshing;
  state.refreshing = refreshing;
  state.error = '';
};
export const endList = (state: BusyList) => {
  end(state);
  state.refreshing = false;
};
export const failList = (state: BusyList, failed: { error: string }) => {
  fail(state, failed);
  state.refreshing = false;
};

/** The same for a list of one thing at a time: what it held of another leaves at once. */
export function beginListOf<State extends BusyList & { of: string }>(
  state: State,
  empty: State,
  request: { refreshing: boolean; of: string },
) {
  if (state.of !== request.of) Object.assign(state, empty, { of: request.of });
  beginList(state, request);
}
