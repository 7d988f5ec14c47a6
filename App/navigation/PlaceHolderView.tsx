import { StackActions, useIsFocused, useNavigation, useRoute } from '@react-navigation/native';
import { type RefObject, useEffectEvent, useLayoutEffect } from 'react';
import { useAppSelector } from '@/components/hooks/storeHooks';
import { useMyAdsInitialDispatch } from '@/components/hooks/useMyAdsInitialDispatch';
import { ADS_SCREEN_LINK, NAVIGATION_SCREENS } from '@/config/RouteConstants';
import { LoggedInSelector } from '@/store/auth/selectors';
import { lookUpByKey } from '@/utils/ValueHelpers';
import type { ProtectedRouteName, RedirectRouteParams } from './params';

const { home, homeStack, browse, myAds, more, rewards, rewardsHistoryScreen, signIn } = NAVIGATION_SCREENS;

export type TabRouteName = typeof homeStack | typeof browse | typeof myAds | typeof more;

const tabsByName: Readonly<Record<string, ProtectedRouteName>> = ADS_SCREEN_LINK;
const destinations: readonly ProtectedRouteName[] = [rewardsHistoryScreen, ...Object.values(ADS_SCREEN_LINK)];

/**
 * Returns the screen that a link asks for: `activeTab` is the name of a tab of "My Ads", `nextScreen` the name of a
 * route. Links come from outside the app, so the name may be unknown. The result is then undefined.
 */
function getDestination({ activeTab, nextScreen }: RedirectRouteParams) {
  if (activeTab !== undefined) return lookUpByKey(tabsByName, activeTab);
  return destinations.find((name) => name === nextScreen);
}

/**
 * An empty screen that opens "My Ads" or the rewards history when a link asks for them. Visitors have to sign in first.
 */
export function PlaceHolderView({ lastFocusedTab }: { lastFocusedTab?: RefObject<TabRouteName> }) {
  const navigation = useNavigation();
  const { name, params } = useRoute<{ key: string; name: string; params?: RedirectRouteParams }>();
  const signedIn = useAppSelector(LoggedInSelector);
  const isFocused = useIsFocused();
  const { throttleDispatchActions } = useMyAdsInitialDispatch();

  // The route "Rewards" is on top of the tabs, and "Ads" is one of them.
  const isOnTopOfTabs = name === rewards;

  const openSignIn = (previousScreen: ProtectedRouteName) => {
    if (isOnTopOfTabs) {
      navigation.dispatch(StackActions.replace(signIn, { previousScreen }));
      return;
    }
    // Return to the last tab that had the focus, so that it is visible when the user closes the sign-in.
    navigation.navigate(lastFocusedTab?.current ?? homeStack);
    navigation.navigate(signIn, { previousScreen });
  };

  const openMyAds = (tab?: Exclude<ProtectedRouteName, typeof rewardsHistoryScreen>) => {
    const loadMyAds = throttleDispatchActions(myAds);
    loadMyAds();
    const tabParams = tab && { screen: tab };
    if (isOnTopOfTabs) navigation.navigate(home, { screen: myAds, params: tabParams }, { pop: true });
    else navigation.navigate(myAds, tabParams);
  };

  const redirect = useEffectEvent((signedIn: boolean, params: RedirectRouteParams = {}) => {
    const destination = getDestination(params);
    if (!signedIn) openSignIn(destination ?? ADS_SCREEN_LINK.Active);
    else if (destination === rewardsHistoryScreen) navigation.dispatch(StackActions.replace(destination));
    else openMyAds(destination);
  });
  useLayoutEffect(() => {
    if (isFocused) redirect(signedIn, params);
  }, [isFocused, params, signedIn]);

  return null;
}
