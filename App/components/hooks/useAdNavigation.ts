import { NavigationContainerRefContext, StackActions } from '@react-navigation/native';
import { useContext } from 'react';
import type { BackEndId } from '@/config/BackEnds';
import type { AdListKind } from '@/config/CommonEnums';
import { NAVIGATION_SCREENS, type RouteName } from '@/config/RouteConstants';
import { runAfterInteractions } from '@/platform/interactions';
import { type RouteToOpen, resetNavigationToMyAds } from '@/services/navigation';
import type { Id } from '@/services/records/schema';
import { UserActiveAdActions, UserDraftAdActions } from '@/store/myAds/slice';
import { useAppDispatch } from './storeHooks';

export type AdDetailParams = {
  id: Id;
  categoryId?: Id;
  zelNextCategory?: BackEndId;
  propertyCategoryId?: Id;
  isDraft?: boolean;
  unpublished?: boolean;
  listingName?: AdListKind;
};

/**
 * Navigation functions that many screens share. They use the root navigator, so they also work after the calling screen
 * has closed.
 */
export function useAdNavigation() {
  const navigation = useContext(NavigationContainerRefContext);
  const dispatch = useAppDispatch();
  const createMyAdsNavigation =
    (loadAds: () => void, tab: RouteName) =>
    (...screensAbove: RouteToOpen[]) => {
      // Wait for the closing animation of a dialog, because `resetNavigationToMyAds` removes the screen below it.
      runAfterInteractions(() => {
        loadAds();
        resetNavigationToMyAds(tab, ...screensAbove);
      });
    };
  return {
    navigateToActiveAds: createMyAdsNavigation(
      () => dispatch(UserActiveAdActions.userActiveAdRequest(false)),
      NAVIGATION_SCREENS.activeAdScreen,
    ),
    navigateToDraft: createMyAdsNavigation(
      () => dispatch(UserDraftAdActions.userDraftAdRequest(false)),
      NAVIGATION_SCREENS.draftAdScreen,
    ),
    navigateToDetail: (params: AdDetailParams) =>
      navigation?.dispatch(StackActions.push(NAVIGATION_SCREENS.detailedScreen, { ...params })),
  };
}
