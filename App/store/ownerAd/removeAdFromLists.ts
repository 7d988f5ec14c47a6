import { put } from 'typed-redux-saga';
import type { BackEnd } from '@/config/BackEnds';
import type { Id } from '@/services/records/schema';
import { IAdDetailActions } from '../adDetail/slice';
import { getSectionOfBackEnd } from '../adLists';
import { UserActiveAdActions, UserAdsListActions, UserDraftAdActions, UserHistoryAdActions } from '../myAds/slice';
import { SearchItemsActions } from '../search/slice';

type Listing = 'active' | 'draft' | 'archive';

const removeActions = {
  active: UserActiveAdActions.updateActiveAdsData,
  draft: UserDraftAdActions.userDraftAdDelete,
  archive: UserHistoryAdActions.updateUserHistoryData,
};

/**
 * Removes an ad from the given lists of the user. An ad that leaves the active list also disappears from the search
 * results.
 */
export function* removeAdFromLists(nid: Id, backEnd: BackEnd, listings: readonly Listing[]) {
  for (const listing of listings) yield* put(removeActions[listing](nid, getSectionOfBackEnd(backEnd)));
  yield* put(UserAdsListActions.updateAdListItem(nid, backEnd));
  if (listings.includes('active')) yield* put(SearchItemsActions.updateSearchItemsData(nid, backEnd));
}

export function* removeAdEverywhere(nid: Id, backEnd: BackEnd, isDraft = false) {
  yield* put(IAdDetailActions.removeRecentAd(nid, backEnd, isDraft));
  yield* removeAdFromLists(nid, backEnd, isDraft ? ['draft'] : ['active', 'draft', 'archive']);
}
