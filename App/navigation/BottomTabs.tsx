import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import { memo, useEffect, useRef } from 'react';
import { useAppSelector } from '@/components/hooks/storeHooks';
import { useMyAdsInitialDispatch } from '@/components/hooks/useMyAdsInitialDispatch';
import { TabBar } from '@/components/tabBar/TabBar';
import { NAVIGATION_SCREENS } from '@/config/RouteConstants';
import { LoggedInSelector } from '@/store/auth/selectors';
import { lazyComponent, preloadLazyComponents } from './lazyComponent';
import { PlaceHolderView, type TabRouteName } from './PlaceHolderView';
import type { RootStackParams } from './params';
import { errorBoundaryLayout } from './ScreenErrorBoundary';
import { BrowseStack, HomeStack, MoreStack } from './stacks';

const Tabs = createBottomTabNavigator<RootStackParams>();
const MyAdsTopBar = lazyComponent(() => import('./MyAdsTopBar'));

const { homeStack, browse, myAds, sell, ads, more, sellStack, signIn } = NAVIGATION_SCREENS;

type TabPressEvent = { preventDefault: () => void };
type ListenerProps = { navigation: { navigate: (route: typeof signIn | typeof sellStack | typeof myAds) => void } };

/**
 * The bottom tabs. "Sell" and "Ads" have no screens of their own: their buttons open the sell flow and the "My Ads"
 * screens. Visitors see the sign-in instead.
 */
export const BottomTabs = memo(function BottomTabs() {
  const signedIn = useAppSelector(LoggedInSelector);
  const { throttleDispatchActions } = useMyAdsInitialDispatch();
  const lastFocusedTab = useRef<TabRouteName>(homeStack);

  useEffect(preloadLazyComponents, []);

  const redirectTo = (target: typeof sellStack | typeof myAds) => {
    const createListeners = ({ navigation }: ListenerProps) => ({
      tabPress(event: TabPressEvent) {
        event.preventDefault();
        if (!signedIn) return navigation.navigate(signIn);
        navigation.navigate(target);
        const prepareTarget = throttleDispatchActions(target);
        prepareTarget();
      },
    });
    return createListeners;
  };
  const trackFocus = (tab: TabRouteName) => ({
    focus() {
      lastFocusedTab.current = tab;
    },
  });

  return (
    <Tabs.Navigator
      screenOptions={{ headerShown: false }}
      screenLayout={errorBoundaryLayout}
      tabBar={(props) => <TabBar {...props} />}
    >
      <Tabs.Screen name={homeStack} component={HomeStack} listeners={trackFocus(homeStack)} />
      <Tabs.Screen name={browse} component={BrowseStack} listeners={trackFocus(browse)} />
      <Tabs.Screen name={myAds} component={MyAdsTopBar} listeners={trackFocus(myAds)} />
      <Tabs.Screen name={sell} component={PlaceHolderView} listeners={redirectTo(sellStack)} />
      <Tabs.Screen name={ads} listeners={redirectTo(myAds)}>
        {() => <PlaceHolderView lastFocusedTab={lastFocusedTab} />}
      </Tabs.Screen>
      <Tabs.Screen name={more} component={MoreStack} listeners={trackFocus(more)} />
    </Tabs.Navigator>
  );
});
