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
import { startSagaForEachAction } from './sagaBinding';
import { SearchItemsActions as search } from './search/slice';
import { SellerActiveAdActions as seller } from './sellerAds/slice';

const toggleFavourite = (entity_id: number) =>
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

/** All actions are dispatched before any saga finishes. `finished` has the indexes of those whose sagas complete. */
const cases: [what: string, actions: UnknownAction[], finished: number[]][] = [
  ['a new request cancels the previous one', [sellerAds(1), sellerAds(2)], [1]],
  ['changes of several favourites run in parallel', [toggleFavourite(1), toggleFavourite(2)], [0, 1]],
  ['a second sign-out is ignored while the first one is running', [auth.logoutRequest(), auth.logoutRequest()], [0]],
  [
    'a second token renewal is ignored while the first one is running',
    [auth.refreshTokenRequest(), auth.refreshTokenRequest()],
    [0],
  ],
  [
    'a sign-out cancels the requests of the user',
    [auth.refreshTokenRequest(), auth.userDetailRequest(), auth.updateProfileRequest(update), auth.logoutRequest()],
    [3],
  ],
  ['a second request to close the account is ignored', [auth.closeAccountRequest(), auth.closeAccountRequest()], [0]],
  [
    'closing the form cancels the upload of the profile picture',
    [portrait.uploadFile(file), portrait.resetImageState()],
    [],
  ],
  [
    'a search for jobs cancels a search for other ads',
    [search.searchItemsRequest(false, {}), search.searchJobItemsRequest(false, {})],
    [1],
  ],
  ['clearing a search cancels it', [search.searchJobSeekerRequest(false, {}), search.searchItemsClear()], []],
  [
    "a screen can't cancel the search of another screen",
    [search.searchItemsRequest(false, {}, 'two'), search.searchItemsClear(false, 'one')],
    [0],
  ],
  ['resetting a list cancels its request', [active.userActiveAdRequest(), active.userActiveAdReset()], []],
  [
    'resetting one tab cancels the request for all tabs',
    [active.initialListingLoading(), drafts.userDraftAdItemsReset()],
    [],
  ],
  [
    'resetting a permission check cancels it',
    [permission.checkStatusRequest(1, []), permission.resetCheckStatus()],
    [],
  ],
  [
    "a request for trims doesn't cancel the request for models",
    [options.getZelNextCarOptionsRequest(1), options.getZelNextCarOptionsRequest(1, 2)],
    [0, 1],
  ],
  [
    "a filter's request for trims doesn't cancel the request for models",
    [undefined, 'Corolla'].map((model) => options.getZelNextCarOptionsRequestByName('Toyota', model)),
    [0, 1],
  ],
  [
    "a showroom's request for trims doesn't cancel the request for models",
    ['vehicle_models', 'vehicle_trims'].map((field) => options.getShowroomValuesRequest(1, [], [field], 'Toyota')),
    [0, 1],
  ],
  [
    'selecting another make cancels the requests for its models and trims',
    [1, 2, undefined].map((model) => options.getZelNextCarOptionsRequest(1, model)),
    [2],
  ],
  [
    "a form's request for models cancels that of a filter",
    [options.getZelNextCarOptionsRequestByName('Toyota'), options.getZelNextCarOptionsRequest(1)],
    [1],
  ],
  [
    "an error in one saga doesn't stop the others",
    [{ type: 'BROKEN' }, sellerAds(1), { type: 'BROKEN' }, sellerAds(2)],
    [3],
  ],
];

test.each(cases)('%s', async (_, actions, finished) => {
  vi.useFakeTimers();
  vi.spyOn(console, 'warn').mockReturnValue();
  const finishedActions: UnknownAction[] = [];
  const sagaMiddleware = createSagaMiddleware();
  const store = configureStore({
    reducer: (state: null = null, action: UnknownAction) => {
      if (action.type === 'FINISHED') finishedActions.push(action);
      return state;
    },
    middleware: () => new Tuple(sagaMiddleware),
  });

  function* runSteps(action: UnknownAction) {
    if (action.type === 'BROKEN') throw new Error('Broken');
    const actionIndex = actions.indexOf(action);
    yield* fork(function* forkedSaga() {
      yield* delay(20);
      yield* put({ type: 'FINISHED', place: actionIndex, part: 'beside' });
    });
    yield* delay(10);
    yield* put({ type: 'FINISHED', place: actionIndex, part: 'task' });
  }
  const types = new Set(actions.map(({ type }) => type).filter((type) => !/RESET|CLEAR/.test(type)));
  sagaMiddleware.run(function* root() {
    yield* all([...types].map((type) => startSagaForEachAction({ type, start: runSteps })));
  });

  for (const action of actions) store.dispatch(action);
  await vi.advanceTimersByTimeAsync(30);
  const getFinished = (part: string) =>
    finishedActions.filter((action) => action.part === part).map(({ place: actionIndex }) => actionIndex);
  expect({ task: getFinished('task'), beside: getFinished('beside') }).toEqual({ task: finished, beside: finished });
});
