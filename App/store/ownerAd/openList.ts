import { put, select } from 'typed-redux-saga';
import { BACK_ENDS, type BackEnd } from '@/config/BackEnds';
import { fullListRequest } from '../myAds/slice';
import type { RootState } from '../RootReducers';

/** Loads the full list of a back end's ads again, if one is open that may hold an ad of the user: it looks different now. */
export function* reloadOpenList(backEnd: BackEnd) {
  const asked = yield* select((state: RootState) => state.userAdList.asked);
  if (asked?.section === BACK_ENDS[backEnd].section && asked.listingName !== 'favourite')
    yield* put(fullListRequest(asked));
}
