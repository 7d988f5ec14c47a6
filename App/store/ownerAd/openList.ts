import { put, select } from 'typed-redux-saga';
import { BACK_ENDS, type BackEnd } from '@/config/BackEnds';
import { UserAdsListActions } from '../myAds/slice';
import type { RootState } from '../RootReducers';

/** Loads the full list of the user's own ads on a back end again, if it is open: one of them looks different now. */
export function* reloadOpenList(backEnd: BackEnd) {
  const asked = yield* select((state: RootState) => state.userAdList.asked);
  if (!asked || asked.section !== BACK_ENDS[backEnd].section || asked.user_id || asked.listingName === 'favourite')
    return;
  const { keyword = '', section, listingName } = asked;
  yield* put(UserAdsListActions.userAdListRequest(false, 0, '', '', '', '', keyword, section, listingName));
}
