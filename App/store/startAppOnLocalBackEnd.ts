import { vi } from 'vitest';
import { makeBackend } from '../../dev/backend/backend';
import { StartupActions } from './startup/slice';
import { startTestApp, storeSession } from './testHarness';

/** Starts the app with the local back end and a signed-in user. Requests that start with `failingRequest` fail. */
export async function startAppOnLocalBackEnd(username: string, failingRequest?: string) {
  const start = new Date();
  const backend = makeBackend(start);
  const send = (path: string, body: object) =>
    backend.request(path, {
      method: 'POST',
      headers: { 'content-type': 'application/json' },
      body: JSON.stringify(body),
    });
  const response = await send('/site/api/v4/login', { username, password: 'demo1234' });
  const { token, user, expiry } = await response.json();
  if (failingRequest) await send('/dev/faults', { match: failingRequest, status: 500 });
  await storeSession(token, expiry, user);
  const { store } = await startTestApp({});
  vi.stubGlobal('fetch', (address: string, request: RequestInit) =>
    backend.request(address.replace('http://localhost:4000', ''), request),
  );
  store.dispatch(StartupActions.startup());
  await vi.advanceTimersByTimeAsync(5000);
  return { store, start, wait: () => vi.advanceTimersByTimeAsync(100) };
}
