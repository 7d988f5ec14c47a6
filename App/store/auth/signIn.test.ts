import { beforeEach, expect, test, vi } from 'vitest';
import { secureStorage } from '@/platform/secureStorage.web';
import { registerFlashMessageHost } from '@/utils/flash';
import { IAdDetailActions } from '../adDetail/slice';
import { featureRegistry } from '../featureRegistry';
import { RegistrationActions } from '../signUp/slice';
import { startTestApp, storeSession } from '../testHarness';
import { AuthActions } from './slice';

const sessionResponse = { body: { token: 'new', user: { uid: 7, name: 'Amal' }, expiry: 99 } };
const registration = { username: 'amal', password: 'secret1', email: 'a@x.example', device_type: 'ios' };

const flashes: string[] = [];
registerFlashMessageHost(({ message }) => flashes.push(message));

beforeEach(() => {
  vi.restoreAllMocks();
  localStorage.clear();
  secureStorage.problem = undefined;
  flashes.length = 0;
});

test.each([
  ['signing in', AuthActions.loginRequest('amal', 'secret1', 'ios', 'Email')],
  ['registering', RegistrationActions.sendRegistrationRequest(registration)],
])('%s succeeds even if the keychain and the loyalty service fail', async (_, request) => {
  const { store, sentRequests } = await startTestApp({
    'POST site/api/v4/login': sessionResponse,
    'POST site/api/v4/register': sessionResponse,
  });
  secureStorage.problem = 'other';
  featureRegistry.loyalty = { start: async () => {}, setPlayer: vi.fn().mockRejectedValue(new Error('Closed')) };
  store.dispatch(AuthActions.setConfigSetting({ gameball: true }));
  store.dispatch(request);
  await vi.advanceTimersByTimeAsync(50);
  expect(featureRegistry.loyalty.setPlayer).toHaveBeenCalledWith('7', 'Amal');
  featureRegistry.loyalty = undefined;
  expect(store.getState().auth).toMatchObject({ authToken: 'new', auth: { uid: 7 }, error: '', fetching: false });
  expect(store.getState().registrationData).toEqual({ fetching: false, error: '' });

  store.dispatch(AuthActions.userDetailRequest());
  await vi.advanceTimersByTimeAsync(50);
  expect(sentRequests).toContain('POST site/api/v4/update-profile Bearer new');
});

test("closing the account removes the token, the user's own ads and the stored password", async () => {
  await storeSession('token', 99, { uid: 1, zelnext_user_id: 50 });
  await secureStorage.write('CODE', { username: 'amal', password: 'secret1' });
  const { store, sentRequests } = await startTestApp({});
  store.dispatch(IAdDetailActions.adItemsDetail({ id: 5, poster: { uid: 1 } }));
  store.dispatch(IAdDetailActions.adItemsDetail({ id: 6 }));
  store.dispatch(AuthActions.closeAccountRequest());
  await vi.advanceTimersByTimeAsync(1000);
  expect(store.getState()).toMatchObject({ auth: { authToken: '' }, itemsDetail: { itemsDetail: [{ id: 6 }] } });
  store.dispatch(AuthActions.passwordReq('amal'));
  await vi.advanceTimersByTimeAsync(1);
  expect(sentRequests.at(-1)).toBe('POST site/api/v4/password');
  expect(await secureStorage.read('CODE')).toBeUndefined();
  expect(flashes[0]).toBe('Your Zellora account has been closed.');
});

test.each([{ status: 500 }, { body: { user: {} } }])(
  'a background request for the profile shows no error if it fails: %j',
  async (response) => {
    await storeSession('token', 99);
    const { store } = await startTestApp({ 'POST site/api/v4/update-profile': response });
    store.dispatch(AuthActions.userDetailRequest());
    await vi.advanceTimersByTimeAsync(50);
    expect(store.getState().auth).toMatchObject({ authToken: 'token', auth: { uid: 1 }, error: '' });
    expect(flashes).toEqual([]);
  },
);
