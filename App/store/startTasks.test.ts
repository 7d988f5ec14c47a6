import { configureStore, Tuple, type UnknownAction } from '@reduxjs/toolkit';
import createSagaMiddleware from 'redux-saga';
import { all, delay, fork, put } from 'typed-redux-saga';
import { expect, test, vi } from 'vitest';
import { AdOptionsActions as options } from './adOptions/slice';
import { AuthActions as auth } from './auth/slice';
import { FavoriteActions as favourites } from './favourites/slice';
import { UserActiveAdActions as active, UserDraftAdActions as drafts } from './myAds/slice';
import { ClassifiedCreateActions as permission } from './posting/slice';
import { ProfileImageActions as portrait } from './profileImage/slice';
import { SearchItemsActions as search } from './search/slice';
import { SellerActiveAdActions as seller } from './sellerAds/slice';
import { startTasks } from './startTasks';

const toggle = (entity_id: number) =>
  favourites.updateFavoriteItemRequest({
    entity_id,
    action: '1',
    category: '',
    zelNextCategory: '',
    fromSwiper: false,
  });
const sellerAds = (id: number) => seller.sellerActiveAdRequest(false, id, id, '', '');

const file = { uri: 'me.jpg', name: 'me.jpg', type: 'image/jpeg' };
const update = { user_id: 1, device_type: 'ios' };

/** The places of the actions whose tasks reach their end when all are dispatched at once. */
const cases: [what: string, actions: UnknownAction[], finished: number[]][] = [
  ['the newest request counts', [sellerAds(1), sellerAds(2)], [1]],
  ['every favourite is changed', [toggle(1), toggle(2)], [0, 1]],
  ['the sign-out goes on when another call is refused', [auth.logoutRequest(), auth.logoutRequest()], [0]],
  ['a token is renewed once', [auth.refreshTokenRequest(), auth.refreshTokenRequest()], [0]],
  [
    'nothing goes on for a user who leaves',
    [auth.refreshTokenRequest(), auth.userDetailRequest(), auth.updateProfileRequest(update), auth.logoutRequest()],
    [3],
  ],
  ['an account is closed once', [auth.closeAccountRequest(), auth.closeAccountRequest()], [0]],
  ['a form that is left takes its portrait along', [portrait.uploadFile(file), portrait.resetImageState()], []],
  ['all kinds of search are one', [search.searchItemsRequest(false, {}), search.searchJobItemsRequest(false, {})], [1]],
  ['a cleared search brings nothing', [search.searchJobSeekerRequest(false, {}), search.searchItemsClear()], []],
  [
    "another screen's search goes on",
    [search.searchItemsRequest(false, {}, 'two'), search.searchItemsClear(false, 'one')],
    [0],
  ],
  ['a reset list stays empty', [active.userActiveAdRequest(), active.userActiveAdReset()], []],
  ['after a sign-out all three tabs do', [active.initialListingLoading(), drafts.userDraftAdItemsReset()], []],
  ['a reset check brings no answer', [permission.checkStatusRequest(1, []), permission.resetCheckStatus()], []],
  [
    'models and then their trims both arrive',
    [options.getZelNextCarOptionsRequest(1), options.getZelNextCarOptionsRequest(1, 2)],
    [0, 1],
  ],
  [
    'nothing arrives for a make that was given up',
    [1, 2, undefined].map((model) => options.getZelNextCarOptionsRequest(1, model)),
    [2],
  ],
  [
    "a filter's models do not arrive in a form",
    [options.getZelNextCarOptionsRequestByName('Toyota'), options.getZelNextCarOptionsRequest(1)],
    [1],
  ],
  ['a failure ends its own task alone', [{ type: 'BROKEN' }, sellerAds(1), { type: 'BROKEN' }, sellerAds(2)], [3]],
];

test.each(cases)('%s', async (_, actions, finished) => {
  vi.useFakeTimers();
  vi.spyOn(console, 'warn').mockReturnValue();
  const seen: UnknownAction[] = [];
  const tasks = createSagaMiddleware();
  const store = configureStore({
    reducer: (state: null = null, action: UnknownAction) => {
      if (action.type === 'FINISHED') seen.push(action);
      return state;
    },
    middleware: () => new Tuple(tasks),
  });

  function* work(action: UnknownAction) {
    if (action.type === 'BROKEN') throw new Error('Broken');
    const place = actions.indexOf(action);
    yield* fork(function* beside() {
      yield* delay(20);
      yield* put({ type: 'FINISHED', place, part: 'beside' });
    });
    yield* delay(10);
    yield* put({ type: 'FINISHED', place, part: 'task' });
  }
  const types = new Set(actions.map(({ type }) => type).filter((type) => !/RESET|CLEAR/.test(type)));
  tasks.run(function* root() {
    yield* all([...types].map((type) => startTasks({ type, start: work })));
  });

  for (const action of actions) store.dispatch(action);
  await vi.advanceTimersByTimeAsync(30);
  const parts = (part: string) => seen.filter((action) => action.part === part).map(({ place }) => place);
  expect({ task: parts('task'), beside: parts('beside') }).toEqual({ task: finished, beside: finished });
});
