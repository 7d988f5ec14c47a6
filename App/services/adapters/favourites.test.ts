import { runSaga } from 'redux-saga';
import { expect, test, vi } from 'vitest';
import { updateConnectionStatus } from '@/utils/connection';
import { createZelNVApi } from '../VehiclesClient';
import { checkFavoriteZelNextAds } from './favourites';

test('favourite cars are only loaded for a signed-in user', async () => {
  const fetchMock = vi.fn(async (_address: string) => new Response('[{"adId":7}]'));
  vi.stubGlobal('fetch', fetchMock);
  await Promise.resolve();
  updateConnectionStatus(true);
  const loadFavourites = (uid?: number) =>
    runSaga(
      { getState: () => ({ auth: { authToken: '', auth: uid && { uid } } }) },
      checkFavoriteZelNextAds,
      createZelNVApi('https://cars.test/'),
      [5, 7],
    ).toPromise();

  expect(await loadFavourites()).toEqual([]);
  expect(fetchMock).not.toHaveBeenCalled();
  expect(await loadFavourites(1)).toEqual([{ adId: 7 }]);
  expect(fetchMock.mock.lastCall?.[0]).toBe('https://cars.test/favorite?adIds=5&adIds=7');
});
