import { NavigationContainerRefContext, StackActions } from '@react-navigation/native';
import { useContext } from 'react';
import type { BackEnd } from '@/config/BackEnds';
import type { ListingName } from '@/config/CommonEnums';
import { NAVIGATION_SCREENS, type RouteName } from '@/config/RouteConstants';
import { afterInteractions } from '@/platform/interactions';
import { type Above, showMyAds } from '@/services/navigation';
import type { Id } from '@/services/records/readers';
import { UserActiveAdActions, UserDraftAdActions } from '@/store/myAds/slice';
import { useAppDispatch } from './storeHooks';

/** What the detail screen needs to know of an ad. */
export type AdDetailParams = {
  id: Id;
  categoryId?: Id;
  zelNextCategory?: BackEnd;
  propertyCategoryId?: Id;
  isDraft?: boolean;
  unpublished?: boolean;
  listingName?: ListingName;
};

/** Navigation that many screens share. It goes through the root navigator, so it works after the screen has closed. */
export function useAdNavigation() {
  const navigation = useContext(NavigationContainerRefContext);
  const dispatch = useAppDispatch();
  const toMyAds =
    (load: () => void, tab: RouteName) =>
    (...above: Above[]) => {
      // A dialog that asked leaves first.
      afterInteractions(() => {
        load();
        showMyAds(tab, ...above);
      });
    };
  return {
    navigateToActiveAds: toMyAds(
      () => dispatch(UserActiveAdActions.userActiveAdRequest(false)),
      NAVIGATION_SCREENS.activeAdScreen,
    ),
    navigateToDraft: toMyAds(
      () => dispatch(UserDraftAdActions.userDraftAdRequest(false)),
      NAVIGATION_SCREENS.draftAdScreen,
    ),
    navigateToDetail: (params: AdDetailParams) =>
      navigation?.dispatch(StackActions.push(NAVIGATION_SCREENS.detailedScreen, { ...params })),
  };
}
