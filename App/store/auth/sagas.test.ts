import { offerEndpoints } from '@rewards/forStore';
import { beforeEach, expect, test, vi } from 'vitest';
import { secureStorage } from '@/platform/secureStorage.web';
import { RootNavigation } from '@/services/navigation';
import { registerFlashMessageHost } from '@/utils/flash';
import { IAdDetailActions } from '../adDetail/slice';
import { FavoriteActions } from '../favourites/slice';
import { UserActiveAdActions, UserDraftAdActions, UserHistoryAdActions } from '../myAds/slice';
import { startTestApp, storeSession } from '../testHarness';
import { AuthActions } from './slice';

const PROFILE = 'POST site/api/v4/update-profile';

beforeEach(() => {
  vi.restoreAllMocks();
});

test("a sign-out clears the user's data and runs only once", async () => {
  await storeSession('token', 99, { uid: 1, zelnext_user_id: 50 });
  const { store, sentRequests } = await startTestApp({
    [PROFILE]: { status: 401 },
    'GET shared/category-count': { status: 401 },
  });
  const resetRoot = vi.spyOn(RootNavigation, 'resetRoot');
  store.dispatch(IAdDetailActions.adItemsDetail({ id: 5, poster: { uid: 1 } }));
  store.dispatch(
    IAdDetailActions.adItemsDetail({ adId: 5, zelNextCategory: 'vehicles', isZelNext: true, user: { id: 50 } }),
  );
  store.dispatch(IAdDetailActions.adItemsDetail({ id: 6 }));
  store.dispatch(FavoriteActions.favoriteItemCountSuccess(3));
  const ads = { Cars: [{ id: 5 }] };
  store.dispatch(UserActiveAdActions.userActiveAdSuccess(ads));
  store.dispatch(UserDraftAdActions.userDraftAdItemsSuccess(ads));
  store.dispatch(UserHistoryAdActions.userHistoryAdSuccess(ads));

  store.dispatch(AuthActions.logoutRequest());
  store.dispatch(AuthActions.userDetailRequest());
  await vi.advanceTimersByTimeAsync(1);
  expect(await secureStorage.read('TOKEN')).toBeUndefined();
  await vi.advanceTimersByTimeAsync(600);

  expect(resetRoot).toHaveBeenCalledExactlyOnceWith({ routes: [{ name: 'Home' }] });
  expect(store.getState()).toMatchObject({
    auth: { authToken: '', auth: undefined, fetching: false },
    itemsDetail: { itemsDetail: [{ id: 6 }] },
    favouriteItems: { count: 0 },
    userActiveAds: { userAdItems: undefined },
    userDraftAds: { userAdItems: undefined },
    userHistoryAds: { userAdItems: undefined },
  });
  expect(sentRequests).toEqual([PROFILE, 'GET shared/featured-ads']);
  expect(await secureStorage.read('TOKEN')).toBeUndefined();
});

test('a request that fails after the sign-out is neither shown nor repeated', async () => {
  const flashes: string[] = [];
  registerFlashMessageHost(({ message }) => flashes.push(message));
  await storeSession('token', 99);
  const { store, sentRequests } = await startTestApp({
    'GET rewards/favorite/offers?curPage=1': { delay: 900, status: 401, body: { message: 'Who are you?' } },
  });
  void store.dispatch(offerEndpoints.getRewardFavoriteListing.initiate({ curPage: 1 }));
  await vi.advanceTimersByTimeAsync(10);
  store.dispatch(AuthActions.logoutRequest());
  await vi.advanceTimersByTimeAsync(2000);
  expect(sentRequests).toEqual(['GET rewards/favorite/offers?curPage=1 Bearer token', 'GET shared/featured-ads']);
  expect(flashes).not.toContain('Who are you?');
});

test("a profile or number of favourites that arrives after the sign-out isn't stored", async () => {
  await storeSession('token', 99);
  const { store } = await startTestApp({
    [PROFILE]: { delay: 300, body: { user: { uid: 1, name: 'Amal' } } },
    'POST site/api/v4/get-favourites-count': { body: { count: 7 } },
    'GET rewards/favorite/offers?curPage=1': { delay: 900 },
  });
  store.dispatch(AuthActions.userDetailRequest());
  store.dispatch(FavoriteActions.favoriteItemCountRequest());
  await vi.advanceTimersByTimeAsync(100);
  store.dispatch(AuthActions.logoutRequest());
  await vi.advanceTimersByTimeAsync(1000);
  expect(store.getState()).toMatchObject({
    auth: { authToken: '', auth: undefined, error: '' },
    favouriteItems: { count: 0 },
  });
});

test('loading the profile also updates the rewards tier', async () => {
  await storeSession('token', 99);
  const subscription = { subscriptionTypeId: 7 };
  const { store } = await startTestApp({
    [PROFILE]: { body: { user: { uid: 1, name: 'Amal B' } } },
    'GET rewards/dashboard/summary': { body: { subscriptions: [{ subscriptionTypeId: 5 }, subscription] } },
  });
  for (const subscriptionTypeId of [7, 4]) {
    subscription.subscriptionTypeId = subscriptionTypeId;
    store.dispatch(AuthActions.userDetailRequest());
    await vi.advanceTimersByTimeAsync(10);
    expect(store.getState().auth.auth).toEqual({ uid: 1, name: 'Amal B', subscriptionTypeId });
  }
});

test('a renewal response without a token keeps the old token', async () => {
  await storeSession('token', 99);
  const { store } = await startTestApp({ 'POST site/api/v4/refresh-token': { body: {} } });
  store.dispatch(AuthActions.refreshTokenRequest());
  await vi.advanceTimersByTimeAsync(10);
  expect(store.getState().auth).toMatchObject({ authToken: 'token', error: 'Something went wrong!' });
});

test('a rejection with HTTP status 200 neither changes the password nor closes the account', async () => {
  await storeSession('token', 99);
  const rejection = { body: { status: 0, message: 'Not today' } };
  const { store } = await startTestApp({ [PROFILE]: rejection, 'POST site/api/v4/close-account': rejection });
  await secureStorage.write('CODE', { username: 'amal', password: 'old' });
  const changes = { password: 'new', user_id: '1', device_type: 'ios' } as const;
  for (const request of [AuthActions.updateProfileRequest(changes), AuthActions.closeAccountRequest()]) {
    store.dispatch(request);
    await vi.advanceTimersByTimeAsync(10);
    expect(store.getState().auth).toMatchObject({ authToken: 'token', error: 'Not today' });
    expect(await secureStorage.read('CODE')).toMatchObject({ password: 'old' });
    store.dispatch(AuthActions.resetError());
  }
});
