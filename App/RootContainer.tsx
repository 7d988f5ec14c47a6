import type { NavigationState } from '@react-navigation/native';
import { useEffect, useLayoutEffect, useRef, useState } from 'react';
import { AppState, useColorScheme } from 'react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { useAppDispatch } from './components/hooks/storeHooks';
import { ANALYTICS_NAVIGATION } from './config/AnalyticsConstants';
import { getActiveRouteName, navigationRef, RootNavigator } from './navigation';
import { browserHistory } from './navigation/browserHistory';
import { followLink, NAVIGATION_LINKING } from './navigation/links';
import { ConfigNotification, FirebasePushNotificationListener } from './navigation/notifications';
import { pageFocus } from './navigation/pageFocus';
import { analytics } from './platform/analytics';
import { __iOS__, isRTL } from './platform/flags';
import { afterInteractions } from './platform/interactions';
import { softInput } from './platform/softInput';
import { systemBars } from './platform/systemBars';
import { StartupActions } from './store/startup/slice';
import { ZelTheme } from './theme/ZelTheme';

const isTracked = (route: string): route is keyof typeof ANALYTICS_NAVIGATION =>
  Object.hasOwn(ANALYTICS_NAVIGATION, route);

/** After a change of the text size Android may take the old window away when the new one is there: the new one counts. */
function holdNavigator(navigator: typeof navigationRef.current) {
  navigationRef.current = navigator;
  return () => {
    if (navigationRef.current === navigator) navigationRef.current = null;
  };
}

/** The shell around the navigator: theme, start-up, the count of screen views. */
export function RootContainer() {
  const dispatch = useAppDispatch();
  const dark = useSteadyColorScheme() === 'dark';

  // Both need the window, and a push message loads the app without one.
  useLayoutEffect(() => {
    softInput.configure();
    // Most screens have a blue header under the clock; the others call `draw` themselves.
    return systemBars.draw('light');
  }, []);

  useEffect(() => {
    void ConfigNotification();
    return FirebasePushNotificationListener();
  }, []);

  useEffect(() => {
    const returns = AppState.addEventListener('change', (state) => {
      if (state === 'active') dispatch(StartupActions.returned());
    });
    return () => returns.remove();
  }, [dispatch]);

  const [isReady, setReady] = useState(false);
  useEffect(() => {
    if (!isReady) return;
    dispatch(StartupActions.startup());
    return NAVIGATION_LINKING.subscribe(followLink);
  }, [isReady, dispatch]);

  const shown = useRef('');
  const followView = (state?: NavigationState) => {
    if (!state) return;
    const route = getActiveRouteName(state);
    pageFocus.follow(navigationRef.current?.getCurrentRoute()?.key);
    const isNew = route !== shown.current;
    shown.current = route;
    if (isNew && isTracked(route)) afterInteractions(() => analytics.screenView(ANALYTICS_NAVIGATION[route]));
  };

  return (
    <SafeAreaProvider>
      <RootNavigator
        ref={holdNavigator}
        linking={browserHistory}
        theme={dark ? ZelTheme.Dark : ZelTheme.Light}
        direction={isRTL ? 'rtl' : 'ltr'}
        documentTitle={{ enabled: false }}
        onReady={() => setReady(true)}
        onStateChange={followView}
      />
    </SafeAreaProvider>
  );
}

/** iOS draws an app that is left in both schemes, for its preview; a scheme counts once it has stayed. */
function useSteadyColorScheme() {
  const reported = useColorScheme();
  const [steady, setSteady] = useState(reported);
  useEffect(() => {
    const timer = setTimeout(() => setSteady(reported), 500);
    return () => clearTimeout(timer);
  }, [reported]);
  return __iOS__ ? steady : reported;
}
