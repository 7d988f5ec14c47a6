import { UserInfoSelector } from '../auth/selectors';
import type { RootState } from '../RootReducers';
import { toMyAdCards, toSeeAllListCards } from '../selectors/adCards';
import { createLRUArgMemoizeSelector } from '../selectors/factories';
import { createSectionListSelector } from '../selectors/sections';

type TabSliceName = 'userActiveAds' | 'userHistoryAds' | 'userDraftAds';

function createTabSelector(tab: TabSliceName) {
  return createSectionListSelector({
    selectState: (state) => state[tab],
    selectAds: (state) => state[tab].userAdItems,
    selectOwnerId: (state) => UserInfoSelector(state).userInfo?.uid,
    toCards: toMyAdCards,
  });
}

export const UserActiveMainListSelector = createTabSelector('userActiveAds');
export const UserHistoryMainListSelector = createTabSelector('userHistoryAds');
export const UserDraftMainListSelector = createTabSelector('userDraftAds');

export const UserAdsListSelector = createLRUArgMemoizeSelector(
  [(state: RootState) => state.userAdList],
  ({ listKey, error, fetching, refreshing, hasMore, items, page }) => ({
    listKey,
    error,
    fetching,
    refreshing,
    hasMore,
    adItems: toSeeAllListCards(items),
    page,
  }),
);
