import { vi } from 'vitest';
import { network } from '@/platform/network.web';
import { secureStorage } from '@/platform/secureStorage.web';
import type { UserRecord } from '@/services/records/users';
import { ConfigureStore } from './configureStore';

export type MockResponse = { status?: number; body?: unknown; delay?: number };

/** The default response body. It is valid for every back end, and contains no data. */
const EMPTY_BODY = { data: [], options: {}, filters_order: {} };

/** Removes the listeners of the store that the previous test has started. */
let removeNetworkListeners = () => {};

/**
 * Starts the store and its sagas with fake timers. `responses` maps requests, such as `'GET shared/config/settings'`,
 * to mocked responses.
 */
export async function startTestApp(responses: Record<string, MockResponse>) {
  vi.useFakeTimers();
  vi.spyOn(console, 'warn').mockReturnValue();
  network.set(true);

  /** The requests that were sent, with their authorization: `'GET shared/config/settings Bearer token'`. */
  const sentRequests: string[] = [];
  vi.stubGlobal('fetch', async (address: string, { method, headers }: RequestInit) => {
    const request = `${method} ${address.replace('http://localhost:4000/', '')}`;
    sentRequests.push(`${request} ${new Headers(headers).get('Authorization') ?? ''}`.trim());
    const { status = 200, body = EMPTY_BODY, delay = 0 } = responses[request] ?? {};
    await new Promise((resolve) => setTimeout(resolve, delay));
    return new Response(typeof body === 'string' ? body : JSON.stringify(body), { status });
  });
  removeNetworkListeners();
  const listen = vi.spyOn(network, 'listen');
  const store = await ConfigureStore();
  removeNetworkListeners = () => {
    for (const { value: removeListener } of listen.mock.results) removeListener();
  };
  return { store, sentRequests };
}

/** Stores a session as if the user had signed in during the last run of the app. */
export async function storeSession(token: string, expiry: number, user: UserRecord = { uid: 1, name: 'Amal' }) {
  localStorage.clear();
  localStorage.setItem('zellora:data:reducerVersion', '1.0');
  localStorage.setItem('zellora:data:primary:auth', JSON.stringify({ auth: user }));
  await secureStorage.write('TOKEN', { username: String(expiry), password: token });
}
