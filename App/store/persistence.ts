import { crashReports } from '@/platform/crashReports';
import { credentials } from '@/platform/credentials';
import { storage } from '@/platform/storage';
import { isRecord } from '@/services/params';
import { removePassword } from './auth/keptPassword';
import type { AuthState } from './auth/slice';
import { RootReducers, type RootState } from './RootReducers';

/** Raise it when the stored form of a slice changes: the next start then begins anew. */
const VERSION = '1.0';
const VERSION_ENTRY = 'reducerVersion';

/** The slices that are kept between runs, each with the fields that are not, such as errors. */
const LEFT_OUT = {
  auth: ['error', 'message', 'fetching', 'status', 'authToken', 'expiry'],
  categoryData: [
    'error',
    'fetching',
    'refreshing',
    'subCategoryFetching',
    'subCategoryRefreshing',
    'subCategories',
    'levelErrors',
  ],
  itemsDetail: ['loading', 'failed', 'previewFetching', 'itemPreview'],
  searchHistory: ['error'],
  homeAdItems: [],
  homeSectionItems: [],
} satisfies { [Slice in keyof RootState]?: (keyof RootState[Slice])[] };

type KeptSlice = keyof typeof LEFT_OUT;
const KEPT = Object.keys(LEFT_OUT) as KeptSlice[];

// One entry for each slice: a change writes little, and a damaged entry costs one slice.
const entryOf = (slice: KeptSlice) => `primary:${slice}`;

function lasting(slice: KeptSlice, fields: object) {
  const left: readonly string[] = LEFT_OUT[slice];
  return Object.fromEntries(Object.entries(fields).filter(([name]) => !left.includes(name)));
}

/** The state to start with. Nothing here keeps the app from starting. */
export async function restoreState(): Promise<RootState> {
  const initial = RootReducers(undefined, { type: 'START' });
  if (!(await isCurrent())) return initial;
  const slices = await Promise.all(KEPT.map(async (slice) => [slice, await restore(slice, initial[slice])]));
  const state: RootState = { ...initial, ...Object.fromEntries(slices) };
  return { ...state, auth: await withToken(state.auth) };
}

/** Whether the stored state is of this version; one that is not is thrown away. */
async function isCurrent() {
  let stored: string | null;
  try {
    stored = await storage.get(VERSION_ENTRY);
  } catch (error) {
    // The version could not be read: the stored state is kept, and no version is written.
    crashReports.record(error);
    return true;
  }
  if (stored === VERSION) return true;
  try {
    // An iPhone keeps the secrets of an app that was deleted.
    await Promise.all([
      ...KEPT.map((slice) => storage.remove(entryOf(slice))),
      credentials.remove(TOKEN),
      removePassword(),
    ]);
    await storage.set(VERSION_ENTRY, VERSION);
  } catch (error) {
    crashReports.record(error);
  }
  return false;
}

async function restore(slice: KeptSlice, initial: object) {
  const first = new Map(Object.entries(initial));
  try {
    const stored = JSON.parse((await storage.get(entryOf(slice))) ?? '{}');
    const fields = Object.entries(lasting(slice, isRecord(stored) ? stored : {})).map(withoutGaps);
    return { ...initial, ...Object.fromEntries(fields.filter(([name, value]) => isOfKind(first.get(name), value))) };
  } catch (error) {
    crashReports.record(error);
    return initial;
  }
}

const withoutGaps = ([name, value]: [string, unknown]) =>
  [name, Array.isArray(value) ? value.filter((entry) => entry !== null) : value] as const;

/** A list where the slice starts with a list, a text where it starts with a text; what starts with nothing may be all. */
const isOfKind = (first: unknown, stored: unknown) =>
  first === undefined ? stored !== null : kindOf(first) === kindOf(stored);

const kindOf = (value: unknown) => (Array.isArray(value) ? 'list' : value === null ? 'nothing' : typeof value);

/** The secure store's entry for the bearer token and, as its user name, the token's expiry. */
const TOKEN = 'TOKEN';

async function withToken(auth: AuthState): Promise<AuthState> {
  try {
    const entry = await credentials.read(TOKEN);
    if (entry && auth.auth) return { ...auth, authToken: entry.password, expiry: Number(entry.username) || undefined };
    // A token without its user, or a user without a token, is what a sign-out cut short has left.
    if (entry) await credentials.remove(TOKEN);
    return { ...auth, auth: undefined };
  } catch (error) {
    // This run is signed out; the entry stays, and with it the user for the next.
    crashReports.record(error);
    return auth;
  }
}

export const forgetToken = () => credentials.remove(TOKEN).catch(crashReports.record);

const writeToken = ({ authToken, expiry = 0 }: AuthState) =>
  authToken ? credentials.write(TOKEN, { username: String(expiry), password: authToken }) : credentials.remove(TOKEN);

const PAUSE = 100;

let finish = async () => {};
/** Resolves once all that has changed in the store is on the phone, for an app that is about to end. */
export const stateIsKept = () => finish();

/** Writes what changes in the store, a moment later and in order. */
export function keepState(store: { getState: () => RootState; subscribe: (listener: () => void) => unknown }) {
  let kept = store.getState();
  let planned = false;
  let writes = Promise.resolve();
  const enqueue = (write: () => Promise<void>) => {
    writes = writes.then(write).catch(crashReports.record);
  };

  const write = () => {
    planned = false;
    const before = kept;
    const state = store.getState();
    kept = state;
    if (state.auth.authToken !== before.auth.authToken || state.auth.expiry !== before.auth.expiry)
      enqueue(() => writeToken(state.auth));
    for (const slice of KEPT)
      if (state[slice] !== before[slice])
        enqueue(() => storage.set(entryOf(slice), JSON.stringify(lasting(slice, state[slice]))));
  };

  store.subscribe(() => {
    if (!planned) setTimeout(write, PAUSE);
    planned = true;
  });
  finish = () => {
    write();
    return writes;
  };
}
