import { put } from 'typed-redux-saga';
import type { BackEnd } from '@/config/BackEnds';
import type { Id } from '@/services/records/readers';
import { IAdDetailActions } from '../adDetail/slice';
import { sectionOf } from '../adLists';
import { UserActiveAdActions, UserAdsListActions, UserDraftAdActions, UserHistoryAdActions } from '../myAds/slice';
import { SearchItemsActions } from '../search/slice';

type Listing = 'active' | 'draft' | 'archive';

const removeFrom = {
  active: UserActiveAdActions.updateActiveAdsData,
  draft: UserDraftAdActions.userDraftAdDelete,
  archive: UserHistoryAdActions.updateUserHistoryData,
};

/** Takes an ad out of the user's lists that it stands on no more, and out of what was found if nobody can buy it now. */
export function* leaveLists(nid: Id, backEnd: BackEnd, listings: readonly Listing[]) {
  for (const listing of listings) yield* put(removeFrom[listing](nid, sectionOf(backEnd)));
  yield* put(UserAdsListActions.updateAdListItem(nid, backEnd));
  if (listings.includes('active')) yield* put(SearchItemsActions.updateSearchItemsData(nid, backEnd));
}

/** The same for an ad that is gone: wherever it stood, it leaves. */
export function* forgetAd(nid: Id, backEnd: BackEnd, isDraft = false) {
  yield* put(IAdDetailActions.removeRecentAd(nid, backEnd, isDraft));
  yield* leaveLists(nid, backEnd, isDraft ? ['draft'] : ['active', 'draft', 'archive']);
}
