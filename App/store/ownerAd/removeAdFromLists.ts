import { put } from 'typed-redux-saga';
import type { BackEndId } from '@/config/BackEnds';
import type { Id } from '@/services/records/schema';
import { IAdDetailActions } from '../adDetail/slice';
import { getAdListSection } from '../adLists';
import { UserActiveAdActions, UserAdsListActions, UserDraftAdActions, UserHistoryAdActions } from '../myAds/slice';
import { SearchItemsActions } from '../search/slice';

type Listing = 'active' | 'draft' | 'archive';

const removeActions = {
  active: UserActiveAdActions.updateActiveAdsData,
  draft: UserDraftAdActions.userDraftAdDelete,
  archive: UserHistoryAdActions.updateUserHistoryData,
};

/** Removes one of the user's ads from the given lists. An active ad is also removed from the search results. */
export function* removeAdFromLists(adId: Id, backEnd: BackEndId, listings: readonly Listing[]) {
  for (const listing of listings) yield* put(removeActions[listing](adId, getAdListSection(backEnd)));
  // Despite their names, these actions remove the ad.
  yield* put(UserAdsListActions.updateAdListItem(adId, backEnd));
  if (listings.includes('active')) yield* put(SearchItemsActions.updateSearchItemsData(adId, backEnd));
}

/**
 * Removes one of the user's ads from all their lists and from the recently opened ads. `isDraft` means a draft of the
 * main site, which is only in the list of drafts.
 */
export function* removeAdFromStore(adId: Id, backEnd: BackEndId, { isDraft = false } = {}) {
  yield* put(IAdDetailActions.removeRecentAd(adId, backEnd, isDraft));
  yield* removeAdFromLists(adId, backEnd, isDraft ? ['draft'] : ['active', 'draft', 'archive']);
}
