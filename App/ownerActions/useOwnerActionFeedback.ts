import { CommonActions } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';
import { useAppDispatch, useAppSelector } from '@/components/hooks/storeHooks';
import { FlashMessageType } from '@/config/CommonEnums';
import { ARCHIVE_ACTION } from '@/config/OwnerActionConstants';
import { NAVIGATION_SCREENS } from '@/config/RouteConstants';
import { RootNavigation } from '@/services/navigation';
import type { Id } from '@/services/records/schema';
import { UserActiveAdActions, UserHistoryAdActions } from '@/store/myAds/slice';
import { OwnerAdSelector } from '@/store/ownerAd/selectors';
import { OwnerAdActions } from '@/store/ownerAd/slice';
import { showFlashMessage } from '@/utils/flash';
import { getObjectProperty } from '@/utils/ValueHelpers';

const { home, myAds, activeAdScreen, detailedScreen } = NAVIGATION_SCREENS;

/**
 * Whether the focused screen shows the details of the given ad. The user may have opened another screen during the
 * request.
 */
function isDetailScreenOf(nid: Id) {
  const { name, params } = RootNavigation.getCurrentRoute() ?? {};
  return name === detailedScreen && String(getObjectProperty(params, 'id')) === String(nid);
}

/**
 * Shows the result of an action on an ad. Then reloads the list to which the ad has moved, and closes the detail screen
 * of an ad that is no longer public.
 */
export function useOwnerActionFeedback() {
  const dispatch = useAppDispatch();
  const { fetching, error, message, actionName, adType, nid } = useAppSelector(OwnerAdSelector);

  const showResult = useEffectEvent(() => {
    const resultText = error || message;
    if (fetching || !resultText) return;
    showFlashMessage({ message: resultText, alertType: error ? FlashMessageType.DANGER : FlashMessageType.SUCCESS });
    dispatch(OwnerAdActions.resetOwnerState());
    if (error || !actionName) return;

    // A deleted, closed or sold ad is now in the archive, unless it was a draft.
    const isArchived = ARCHIVE_ACTION.includes(actionName) && adType !== 'drafts';
    if (isArchived) dispatch(UserHistoryAdActions.userHistoryAdRequest(false));

    const isGone = actionName === 'REMOVE' || actionName === 'UNPUBLISH';
    if (isGone && isDetailScreenOf(nid)) RootNavigation.goBack();

    // An archived ad is available again, so open the list to which it has moved.
    if (actionName === 'AVAILABLE') {
      dispatch(UserActiveAdActions.userActiveAdRequest(false));
      const myActiveAds = { screen: myAds, params: { screen: activeAdScreen } };
      RootNavigation.dispatch(CommonActions.navigate(home, myActiveAds, { pop: true }));
    }
  });

  // biome-ignore lint/correctness/useExhaustiveDependencies: shows each result once.
  useEffect(showResult, [fetching, error, message]);
}
