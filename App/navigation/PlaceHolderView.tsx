import { StackActions, useIsFocused, useNavigation, useRoute } from '@react-navigation/native';
import { type RefObject, useEffectEvent, useLayoutEffect } from 'react';
import { useAppSelector } from '@/components/hooks/storeHooks';
import { useMyAdsInitialDispatch } from '@/components/hooks/useMyAdsInitialDispatch';
import { ADS_SCREEN_LINK, NAVIGATION_SCREENS } from '@/config/RouteConstants';
import { LoggedInSelector } from '@/store/auth/selectors';
import type { ProtectedRouteName, RedirectRouteParams } from './params';

const { home, homeStack, browse, myAds, more, rewards, rewardsHistoryScreen, signIn } = NAVIGATION_SCREENS;

export type TabRouteName = typeof homeStack | typeof browse | typeof myAds | typeof more;

const tabsByName: Readonly<Record<string, ProtectedRouteName>> = ADS_SCREEN_LINK;
const destinations: readonly ProtectedRouteName[] = [rewardsHistoryScreen, ...Object.values(ADS_SCREEN_LINK)];

/**
 * Returns the screen that a link asks for, or `undefined` to open "My Ads". Links come from outside the app, so the
 * name may be unknown.
 */
function getDestination({ activeTab, nextScreen }: RedirectRouteParams) {
  if (activeTab !== undefined) return Object.hasOwn(tabsByName, activeTab) ? tabsByName[activeTab] : undefined;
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

  const redirect = useEffectEvent((signedIn: boolean, params: RedirectRouteParams = {}) => {
    const destination = getDestination(params);
    // The route "Rewards" is on top of the tabs, and "Ads" is one of them.
    const isRootRoute = name === rewards;
    if (!signedIn) {
      const previousScreen = destination ?? ADS_SCREEN_LINK.Active;
      if (isRootRoute) return navigation.dispatch(StackActions.replace(signIn, { previousScreen }));
      // Return to the last tab that had the focus, so that it is visible when the user closes the sign-in.
      navigation.navigate(lastFocusedTab?.current ?? homeStack);
      return navigation.navigate(signIn, { previousScreen });
    }
    if (destination === rewardsHistoryScreen) return navigation.dispatch(StackActions.replace(destination));
    const loadMyAds = throttleDispatchActions(myAds);
    loadMyAds();
    const myAdsParams = destination && { screen: destination };
    if (isRootRoute) return navigation.navigate(home, { screen: myAds, params: myAdsParams }, { pop: true });
    navigation.navigate(myAds, myAdsParams);
  });
  useLayoutEffect(() => {
    if (isFocused) redirect(signedIn, params);
  }, [isFocused, params, signedIn]);

  return null;
}
