import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import { memo, useEffect, useRef } from 'react';
import { useAppSelector } from '@/components/hooks/storeHooks';
import { useMyAdsInitialDispatch } from '@/components/hooks/useMyAdsInitialDispatch';
import { TabBar } from '@/components/tabBar/TabBar';
import { NAVIGATION_SCREENS } from '@/config/RouteConstants';
import { LoggedInSelector } from '@/store/auth/selectors';
import { later, readAhead } from './later';
import { PlaceHolderView, type ShownTab } from './PlaceHolderView';
import type { RootStackParams } from './params';
import { bounded } from './ScreenBoundary';
import { BrowseStack, HomeStack, MoreStack } from './stacks';

const Tabs = createBottomTabNavigator<RootStackParams>();
const MyAdsTopBar = later(() => import('./MyAdsTopBar'));

const { homeStack, browse, myAds, sell, ads, more, sellStack, signIn } = NAVIGATION_SCREENS;

type Press = { preventDefault: () => void };
type Guarded = { navigation: { navigate: (route: typeof signIn | typeof sellStack | typeof myAds) => void } };

/**
 * The app's main areas. Sell and Ads have a button but no screen: a press opens the sell flow or My Ads, and for
 * visitors the sign-in.
 */
export const BottomTabs = memo(function BottomTabs() {
  const signedIn = useAppSelector(LoggedInSelector);
  const { throttleDispatchActions } = useMyAdsInitialDispatch();
  const shownTab = useRef<ShownTab>(homeStack);

  useEffect(readAhead, []);

  const leadTo =
    (target: typeof sellStack | typeof myAds) =>
    ({ navigation }: Guarded) => ({
      tabPress(press: Press) {
        press.preventDefault();
        navigation.navigate(signedIn ? target : signIn);
        if (signedIn) throttleDispatchActions(target)();
      },
    });
  const remember = (tab: ShownTab) => ({
    focus() {
      shownTab.current = tab;
    },
  });

  return (
    <Tabs.Navigator
      screenOptions={{ headerShown: false }}
      screenLayout={bounded}
      tabBar={(props) => <TabBar {...props} />}
    >
      <Tabs.Screen name={homeStack} component={HomeStack} listeners={remember(homeStack)} />
      <Tabs.Screen name={browse} component={BrowseStack} listeners={remember(browse)} />
      <Tabs.Screen name={myAds} component={MyAdsTopBar} listeners={remember(myAds)} />
      <Tabs.Screen name={sell} component={PlaceHolderView} listeners={leadTo(sellStack)} />
      <Tabs.Screen name={ads} listeners={leadTo(myAds)}>
        {() => <PlaceHolderView shownTab={shownTab} />}
      </Tabs.Screen>
      <Tabs.Screen name={more} component={MoreStack} listeners={remember(more)} />
    </Tabs.Navigator>
  );
});
