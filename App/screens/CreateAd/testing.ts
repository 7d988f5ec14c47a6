import { vi } from 'vitest';
import { signInBefore, startApp } from '@/store/harness';
import { StartupActions } from '@/store/startup/slice';
import { makeBackend } from '../../../dev/backend/backend';

/** The app's own store as a signed-in user finds it, on the local back end. */
export async function startOnBackend(username: string) {
  const start = new Date();
  const backend = makeBackend(start);
  const body = JSON.stringify({ username, password: 'demo1234' });
  const headers = { 'content-type': 'application/json' };
  const reply = await backend.request('/site/api/v4/login', { method: 'POST', headers, body });
  const { token, user, expiry } = await reply.json();
  await signInBefore(token, expiry, user);
  const { store } = await startApp({});
  vi.stubGlobal('fetch', (address: string, request: RequestInit) =>
    backend.request(address.replace('http://localhost:4000', ''), request),
  );
  store.dispatch(StartupActions.startup());
  await vi.advanceTimersByTimeAsync(5000);
  return { store, start, wait: () => vi.advanceTimersByTimeAsync(100) };
}
