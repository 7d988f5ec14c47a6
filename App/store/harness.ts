import { vi } from 'vitest';
import { credentials } from '@/platform/credentials.web';
import { network } from '@/platform/network.web';
import type { UserRecord } from '@/services/records/users';
import { ConfigureStore } from './configureStore';

export type Answer = { status?: number; body?: unknown; after?: number };

/** How every back end says that it has nothing: lists of ads are left out. */
const NOTHING = { data: [], options: {}, filters_order: {} };

/** Lets the app of the last test hear no more of the network. */
let leave = () => {};

/**
 * The app's own store and tasks, on servers that answer as a test says: `'GET shared/config/settings': { body: [] }`.
 * Time only passes when the test advances it.
 */
export async function startApp(answers: Record<string, Answer>) {
  vi.useFakeTimers();
  vi.spyOn(console, 'warn').mockReturnValue();
  network.set(true);

  /** What was asked, by whom: `'GET shared/config/settings Bearer token'`. */
  const asked: string[] = [];
  vi.stubGlobal('fetch', async (address: string, { method, headers }: RequestInit) => {
    const request = `${method} ${address.replace('http://localhost:4000/', '')}`;
    asked.push(`${request} ${new Headers(headers).get('Authorization') ?? ''}`.trim());
    const { status = 200, body = NOTHING, after = 0 } = answers[request] ?? {};
    await new Promise((resolve) => setTimeout(resolve, after));
    return new Response(typeof body === 'string' ? body : JSON.stringify(body), { status });
  });
  leave();
  const listen = vi.spyOn(network, 'listen');
  const store = await ConfigureStore();
  leave = () => listen.mock.results.forEach(({ value }) => void value());
  return { store, asked };
}

/** Leaves the device as a signed-in user's last run did. */
export async function signInBefore(token: string, expiry: number, user: UserRecord = { uid: 1, name: 'Amal' }) {
  localStorage.clear();
  localStorage.setItem('zellora:data:reducerVersion', '1.0');
  localStorage.setItem('zellora:data:primary:auth', JSON.stringify({ auth: user }));
  await credentials.write('TOKEN', { username: String(expiry), password: token });
}
