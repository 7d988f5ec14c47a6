import { CommonActions } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';
import { useAppDispatch, useAppSelector } from '@/components/hooks/storeHooks';
import { FlashMessageType } from '@/config/CommonEnums';
import { ACTIVE_ACTION, ARCHIVE_ACTION } from '@/config/OwnerActionConstants';
import { NAVIGATION_SCREENS } from '@/config/RouteConstants';
import { RootNavigation } from '@/services/navigation';
import type { Id } from '@/services/records/readers';
import { UserActiveAdActions, UserHistoryAdActions } from '@/store/myAds/slice';
import { OwnerAdSelector } from '@/store/ownerAd/selectors';
import { OwnerAdActions } from '@/store/ownerAd/slice';
import { showFlashMessage } from '@/utils/flash';
import { memberOf } from '@/utils/ValueHelpers';

const { home, myAds, activeAdScreen, detailedScreen } = NAVIGATION_SCREENS;

/** Whether the user sees the ad's page; another one may have been opened meanwhile. */
function isPageOf(nid: Id) {
  const { name, params } = RootNavigation.getCurrentRoute() ?? {};
  return name === detailedScreen && String(memberOf(params, 'id')) === String(nid);
}

/** Tells the user once how an action on an ad ended, and goes on from there. */
export function useActionResult() {
  const dispatch = useAppDispatch();
  const { fetching, error, message, actionName, adType, nid } = useAppSelector(OwnerAdSelector);

  const tell = useEffectEvent(() => {
    const text = error || message;
    if (fetching || !text) return;
    showFlashMessage({ message: text, alertType: error ? FlashMessageType.DANGER : FlashMessageType.SUCCESS });
    dispatch(OwnerAdActions.resetOwnerState());
    if (error || !actionName) return;

    if (ARCHIVE_ACTION.includes(actionName)) {
      if (adType !== 'drafts') dispatch(UserHistoryAdActions.userHistoryAdRequest(false));
    } else if (ACTIVE_ACTION.includes(actionName)) dispatch(UserActiveAdActions.userActiveAdRequest(false));

    const isGone = actionName === 'REMOVE' || actionName === 'UNPUBLISH';
    if (isGone && isPageOf(nid)) RootNavigation.goBack();
    else if (actionName === 'AVAILABLE') {
      const toActive = { screen: myAds, params: { screen: activeAdScreen } };
      RootNavigation.dispatch(CommonActions.navigate(home, toActive, { pop: true }));
    }
  });

  // biome-ignore lint/correctness/useExhaustiveDependencies: each outcome is told once, when it comes.
  useEffect(tell, [fetching, error, message]);
}
