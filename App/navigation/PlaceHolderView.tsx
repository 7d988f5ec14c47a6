import { StackActions, useIsFocused, useNavigation, useRoute } from '@react-navigation/native';
import { type RefObject, useEffectEvent, useLayoutEffect } from 'react';
import { useAppSelector } from '@/components/hooks/storeHooks';
import { useMyAdsInitialDispatch } from '@/components/hooks/useMyAdsInitialDispatch';
import { ADS_SCREEN_LINK, NAVIGATION_SCREENS } from '@/config/RouteConstants';
import { LoggedInSelector } from '@/store/auth/selectors';
import type { AfterSignIn, RedirectParams } from './params';

const { home, homeStack, browse, myAds, more, rewards, rewardsHistoryScreen, signIn } = NAVIGATION_SCREENS;

export type ShownTab = typeof homeStack | typeof browse | typeof myAds | typeof more;

const tabs: Readonly<Record<string, AfterSignIn>> = ADS_SCREEN_LINK;
const destinations: readonly AfterSignIn[] = [rewardsHistoryScreen, ...Object.values(ADS_SCREEN_LINK)];

/** Where a link leads. It comes from outside: a name that is not in the tables opens My Ads. */
function destinationOf({ activeTab, nextScreen }: RedirectParams) {
  if (activeTab !== undefined) return Object.hasOwn(tabs, activeTab) ? tabs[activeTab] : undefined;
  return destinations.find((name) => name === nextScreen);
}

/** Draws nothing: it stands where a link to the user's own pages arrives, and leads on, visitors by way of the sign-in. */
export function PlaceHolderView({ shownTab }: { shownTab?: RefObject<ShownTab> }) {
  const navigation = useNavigation();
  const { name, params } = useRoute<{ key: string; name: string; params?: RedirectParams }>();
  const signedIn = useAppSelector(LoggedInSelector);
  const shown = useIsFocused();
  const { throttleDispatchActions } = useMyAdsInitialDispatch();

  const leadOn = useEffectEvent((signedIn: boolean, params: RedirectParams = {}) => {
    const destination = destinationOf(params);
    const isRoot = name === rewards;
    if (!signedIn) {
      const previousScreen = destination ?? ADS_SCREEN_LINK.Active;
      if (isRoot) return navigation.dispatch(StackActions.replace(signIn, { previousScreen }));
      // Closing the sign-in shows the tab from which the link was followed.
      navigation.navigate(shownTab?.current ?? homeStack);
      return navigation.navigate(signIn, { previousScreen });
    }
    if (destination === rewardsHistoryScreen) return navigation.dispatch(StackActions.replace(destination));
    throttleDispatchActions(myAds)();
    const tab = destination && { screen: destination };
    if (isRoot) return navigation.navigate(home, { screen: myAds, params: tab }, { pop: true });
    navigation.navigate(myAds, tab);
  });
  useLayoutEffect(() => {
    if (shown) leadOn(signedIn, params);
  }, [shown, params, signedIn]);

  return null;
}
