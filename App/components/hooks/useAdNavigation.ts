import { NavigationContainerRefContext, StackActions } from '@react-navigation/native';
import type { UnknownAction } from '@reduxjs/toolkit';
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
  const openMyAds = (tab: RouteName, screensAbove: RouteToOpen[], requestAds: UnknownAction) => {
    // Wait for the closing animation of a dialog, because `resetNavigationToMyAds` removes the screen below it.
    runAfterInteractions(() => {
      dispatch(requestAds);
      resetNavigationToMyAds(tab, ...screensAbove);
    });
  };
  const isPullToRefresh = false;
  return {
    navigateToActiveAds(...screensAbove: RouteToOpen[]) {
      const requestAds = UserActiveAdActions.userActiveAdRequest(isPullToRefresh);
      openMyAds(NAVIGATION_SCREENS.activeAdScreen, screensAbove, requestAds);
    },
    navigateToDraft(...screensAbove: RouteToOpen[]) {
      const requestDrafts = UserDraftAdActions.userDraftAdRequest(isPullToRefresh);
      openMyAds(NAVIGATION_SCREENS.draftAdScreen, screensAbove, requestDrafts);
    },
    navigateToDetail: (params: AdDetailParams) =>
      navigation?.dispatch(StackActions.push(NAVIGATION_SCREENS.detailedScreen, { ...params })),
  };
}
