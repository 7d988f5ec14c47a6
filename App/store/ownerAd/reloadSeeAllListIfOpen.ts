import { put, select } from 'typed-redux-saga';
import { BACK_ENDS, type BackEndId } from '@/config/BackEnds';
import { createLoadSeeAllListAction } from '../myAds/slice';
import type { RootState } from '../RootReducers';

/**
 * Reloads the open "See all" list after the user has changed an ad on this back end. A list of favourites is skipped,
 * because it can't contain the user's own ads.
 */
export function* reloadSeeAllListIfOpen(backEnd: BackEndId) {
  const openList = yield* select((state: RootState) => state.userAdList.requestParams);
  if (openList?.section === BACK_ENDS[backEnd].section && openList.listingName !== 'favourite')
    yield* put(createLoadSeeAllListAction(openList));
}
