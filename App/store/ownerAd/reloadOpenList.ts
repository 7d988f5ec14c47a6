import { put, select } from 'typed-redux-saga';
import { BACK_ENDS, type BackEnd } from '@/config/BackEnds';
import { createFullListRequest } from '../myAds/slice';
import type { RootState } from '../RootReducers';

/**
 * Reloads the open full list if it may contain a changed ad of this back end. Favourites can't contain the user's own
 * ads.
 */
export function* reloadOpenList(backEnd: BackEnd) {
  const openList = yield* select((state: RootState) => state.userAdList.asked);
  if (openList?.section === BACK_ENDS[backEnd].section && openList.listingName !== 'favourite')
    yield* put(createFullListRequest(openList));
}
