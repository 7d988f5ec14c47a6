import { shallowEqual } from 'react-redux';
import { crashReports } from '@/platform/crashReports';
import { secureStorage } from '@/platform/secureStorage';
import { storage } from '@/platform/storage';
import { adDetailSchema } from '@/services/records/adDetails';
import { categorySchema } from '@/services/records/categories';
import { array, boolean, type Schema, string } from '@/services/records/schema';
import { featureFlagsSchema } from '@/services/records/settings';
import { type UserRecord, userRecordSchema } from '@/services/records/users';
import { isPlainObject } from '@/services/requestParams';
import { lookUpByKey } from '@/utils/ValueHelpers';
import type { AuthState } from './auth/slice';
import { removeStoredPassword } from './auth/storedPassword';
import { homeRowSchema, homeSectionSchema } from './home/rows';
import { RootReducers, type RootState } from './RootReducers';
import { searchHistoryEntrySchema } from './searchHistory/slice';

/**
 * Increase this version when an old state can no longer be read. The next start then deletes it, which also signs the
 * user out. A new field needs no new version: a slice starts with its initial value, and records that lack a required
 * field are dropped.
 */
const VERSION = '1.0';
const VERSION_KEY = 'reducerVersion';

/**
 * Takes the place of a user record that can't be read. Without a record, `restoreToken` would sign the user out. The app
 * loads his profile after the start.
 */
const UNKNOWN_USER: UserRecord = {};

/**
 * The persisted slices, each with its persisted fields and their schemas. An older app version may have stored the state,
 * so the schemas parse it: a record that lacks a required field is dropped, and the others are kept. `homeAdItems` has a
 * field for each row of the home screen, and one schema for all of them.
 */
const PERSISTED_FIELDS = {
  auth: {
    auth: (input: unknown) => userRecordSchema(input) ?? UNKNOWN_USER,
    biometric: boolean,
    lowData: boolean,
    notificationEnabled: boolean,
    fcmToken: string,
    config: featureFlagsSchema,
  },
  categoryData: { categories: array(categorySchema) },
  itemsDetail: { itemsDetail: array(adDetailSchema) },
  searchHistory: { history: array(searchHistoryEntrySchema) },
  homeAdItems: homeRowSchema,
  homeSectionItems: { homeSectionItems: array(homeSectionSchema) },
} satisfies { [Slice in keyof RootState]?: FieldSchemas<RootState[Slice]> };

/** A schema for each persisted field, or one for all fields if the slice can have any. */
type FieldSchemas<State> = string extends keyof State
  ? Schema<State[string]>
  : { [Field in keyof State]?: Schema<State[Field]> };

type PersistedSlice = keyof typeof PERSISTED_FIELDS;
const PERSISTED_SLICES = Object.keys(PERSISTED_FIELDS) as PersistedSlice[];

// Each slice has its own storage entry, so that a change only rewrites one slice.
const getStorageKey = (slice: PersistedSlice) => `primary:${slice}`;

/** Returns the schema of a slice's field, or undefined if the field isn't persisted. */
function getFieldSchema(slice: PersistedSlice, name: string): Schema<unknown> | undefined {
  const schemas = PERSISTED_FIELDS[slice];
  return typeof schemas === 'function' ? schemas : lookUpByKey(schemas, name);
}

const pickPersistedFields = (slice: PersistedSlice, fields: object) =>
  Object.fromEntries(Object.entries(fields).filter(([name]) => getFieldSchema(slice, name)));

/** Loads the persisted state. Storage errors are reported, but never keep the app from starting. */
export async function restoreState(): Promise<RootState> {
  const initial = RootReducers(undefined, { type: 'START' });
  const canRestore = await deleteOutdatedState();
  if (!canRestore) return initial;
  // Phones decrypt the token in the background. Meanwhile, the app parses the slices.
  const tokenEntry = readTokenEntry();
  const slices = await Promise.all(
    PERSISTED_SLICES.map(async (slice) => [slice, await restoreSlice(slice, initial[slice])]),
  );
  const state: RootState = { ...initial, ...Object.fromEntries(slices) };
  return { ...state, auth: await restoreToken(state.auth, await tokenEntry) };
}

/** Deletes the persisted state if it has an old format. Returns whether it can be restored. */
async function deleteOutdatedState() {
  let stored: string | null;
  try {
    stored = await storage.get(VERSION_KEY);
  } catch (error) {
    // If the version can't be read, keep the persisted state and don't write a new version.
    crashReports.record(error);
    return true;
  }
  if (stored === VERSION) return true;
  try {
    // iPhones keep the credentials of an uninstalled app, so a new installation has to delete them.
    await Promise.all([
      ...PERSISTED_SLICES.map((slice) => storage.remove(getStorageKey(slice))),
      secureStorage.remove(TOKEN_ENTRY),
      removeStoredPassword(),
    ]);
    await storage.set(VERSION_KEY, VERSION);
  } catch (error) {
    crashReports.record(error);
  }
  return false;
}

async function restoreSlice(slice: PersistedSlice, initial: object) {
  try {
    const stored: unknown = JSON.parse((await storage.get(getStorageKey(slice))) ?? '{}');
    if (!isPlainObject(stored)) throw new TypeError(`The stored slice "${slice}" is not an object.`);
    const fields = Object.entries(stored).map(([name, value]) => [name, getFieldSchema(slice, name)?.(value)] as const);
    return { ...initial, ...Object.fromEntries(fields.filter(([, value]) => value !== undefined)) };
  } catch (error) {
    crashReports.record(error);
    return slice === 'auth' ? { ...initial, auth: UNKNOWN_USER } : initial;
  }
}

/** Name of the token's entry in the secure storage. */
const TOKEN_ENTRY = 'TOKEN';

/** Returns undefined if there is no token, and null if it can't be read. */
const readTokenEntry = () =>
  secureStorage.read(TOKEN_ENTRY).catch((error: unknown) => {
    crashReports.record(error);
    return null;
  });

/** Adds the token, which isn't persisted with the other fields, to the restored state. */
async function restoreToken(state: AuthState, entry: Awaited<ReturnType<typeof readTokenEntry>>): Promise<AuthState> {
  const { auth: user } = state;
  // Without a token, the app starts signed out. The user record is kept, so that the next start can restore both.
  if (entry === null) return state;
  if (entry && user) {
    // Secure entries only have a user name and a password, so the user name holds the expiry time.
    const { password: authToken, username: expiry } = entry;
    return { ...state, authToken, expiry: Number(expiry) || undefined };
  }
  // A token without a user, or a user without a token, is left over from an interrupted sign-out.
  if (entry) await removeStoredToken();
  return { ...state, auth: undefined };
}

export const removeStoredToken = () => secureStorage.remove(TOKEN_ENTRY).catch(crashReports.record);

/** Secure entries only have a user name and a password, so the user name holds the expiry. */
async function storeOrRemoveToken({ authToken, expiry = 0 }: AuthState) {
  if (authToken) await secureStorage.write(TOKEN_ENTRY, { username: String(expiry), password: authToken });
  else await secureStorage.remove(TOKEN_ENTRY);
}

const WRITE_DELAY_MS = 100;

let flush = async () => {};
/** Writes pending state changes immediately, without the usual delay. Needed before the app restarts. */
export const flushPersistedState = () => flush();

/** Writes changes of the state to the storage. Changes within a short time are written together. */
export function persistState(store: { getState: () => RootState; subscribe: (listener: () => void) => unknown }) {
  let persistedState = store.getState();
  let isScheduled = false;
  let pendingWrites = Promise.resolve();
  const enqueue = (write: () => Promise<void>) => {
    pendingWrites = pendingWrites.then(write).catch(crashReports.record);
  };

  const write = () => {
    isScheduled = false;
    const previous = persistedState;
    const state = store.getState();
    persistedState = state;
    if (state.auth.authToken !== previous.auth.authToken || state.auth.expiry !== previous.auth.expiry)
      enqueue(() => storeOrRemoveToken(state.auth));
    for (const slice of PERSISTED_SLICES) {
      if (state[slice] === previous[slice]) continue;
      const fields = pickPersistedFields(slice, state[slice]);
      // Often only transient fields have changed, such as the loading state of an ad.
      if (shallowEqual(fields, pickPersistedFields(slice, previous[slice]))) continue;
      enqueue(() => storage.set(getStorageKey(slice), JSON.stringify(fields)));
    }
  };

  store.subscribe(() => {
    if (!isScheduled) setTimeout(write, WRITE_DELAY_MS);
    isScheduled = true;
  });
  // `flushPersistedState` calls this function.
  flush = () => {
    write();
    return pendingWrites;
  };
}
