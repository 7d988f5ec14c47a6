import { runSaga } from 'redux-saga';
import { expect, test, vi } from 'vitest';
import { updateConnectionStatus } from '@/utils/connection';
import { createZelNVApi } from '../VehiclesClient';
import { checkFavoriteZelNextAds } from './favourites';

test('saved cars are asked for when someone is signed in', async () => {
  const fetched = vi.fn(async (_address: string) => new Response('[{"adId":7}]'));
  vi.stubGlobal('fetch', fetched);
  await Promise.resolve();
  updateConnectionStatus(true);
  const ask = (uid?: number) =>
    runSaga(
      { getState: () => ({ auth: { authToken: '', auth: uid && { uid } } }) },
      checkFavoriteZelNextAds,
      createZelNVApi('https://cars.test/'),
      [5, 7],
    ).toPromise();

  expect(await ask()).toEqual([]);
  expect(fetched).not.toHaveBeenCalled();
  expect(await ask(1)).toEqual([{ adId: 7 }]);
  expect(fetched.mock.lastCall?.[0]).toBe('https://cars.test/favorite?adIds=5&adIds=7');
});
