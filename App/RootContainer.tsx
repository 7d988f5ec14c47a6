import type { NavigationState } from '@react-navigation/native';
import { useEffect, useLayoutEffect, useRef, useState } from 'react';
import { AppState, useColorScheme } from 'react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { useAppDispatch } from './components/hooks/storeHooks';
import { ANALYTICS_NAVIGATION } from './config/AnalyticsConstants';
import { getActiveRouteName, navigationRef, RootNavigator } from './navigation';
import { browserLinking } from './navigation/browserLinking';
import { focusManager } from './navigation/focusManager';
import { NAVIGATION_LINKING, openDeepLink } from './navigation/links';
import { ConfigNotification, FirebasePushNotificationListener } from './navigation/notifications';
import { analytics } from './platform/analytics';
import { __iOS__, isRTL } from './platform/flags';
import { runAfterInteractions } from './platform/interactions';
import { keyboardAvoidance } from './platform/keyboardAvoidance';
import { systemBars } from './platform/systemBars';
import { StartupActions } from './store/startup/slice';
import { ZelTheme } from './theme/ZelTheme';

const isTracked = (route: string): route is keyof typeof ANALYTICS_NAVIGATION =>
  Object.hasOwn(ANALYTICS_NAVIGATION, route);

/**
 * Ref callback of the navigator. When the text size changes, Android may mount a new navigator before it unmounts the
 * old one. The cleanup of the old navigator must not clear the ref to the new one.
 */
function setNavigationRef(navigator: typeof navigationRef.current) {
  navigationRef.current = navigator;
  return () => {
    if (navigationRef.current === navigator) navigationRef.current = null;
  };
}

/** Renders the navigator, and sets up the theme, notifications, deep links and screen view analytics. */
export function RootContainer() {
  const dispatch = useAppDispatch();
  const isDark = useStableColorScheme() === 'dark';

  // Runs in an effect, because both calls need a window. If a push message starts the app in the background, there is
  // no window yet.
  useLayoutEffect(() => {
    keyboardAvoidance.configure();
    // Light text in the status bar, for the blue header of most screens. Screens without that header call `setStyle`
    // themselves.
    return systemBars.setStyle('light');
  }, []);

  useEffect(() => {
    void ConfigNotification();
    return FirebasePushNotificationListener();
  }, []);

  useEffect(() => {
    const subscription = AppState.addEventListener('change', (state) => {
      if (state === 'active') dispatch(StartupActions.returned());
    });
    return () => subscription.remove();
  }, [dispatch]);

  const [isReady, setReady] = useState(false);
  useEffect(() => {
    if (!isReady) return;
    dispatch(StartupActions.startup());
    return NAVIGATION_LINKING.subscribe(openDeepLink);
  }, [isReady, dispatch]);

  const lastRoute = useRef('');
  const handleStateChange = (state?: NavigationState) => {
    if (!state) return;
    const route = getActiveRouteName(state);
    focusManager.handleScreenChange(navigationRef.current?.getCurrentRoute()?.key);
    const hasChanged = route !== lastRoute.current;
    lastRoute.current = route;
    if (hasChanged && isTracked(route)) runAfterInteractions(() => analytics.screenView(ANALYTICS_NAVIGATION[route]));
  };

  return (
    <SafeAreaProvider>
      <RootNavigator
        ref={setNavigationRef}
        linking={browserLinking}
        theme={isDark ? ZelTheme.Dark : ZelTheme.Light}
        direction={isRTL ? 'rtl' : 'ltr'}
        documentTitle={{ enabled: false }}
        onReady={() => setReady(true)}
        onStateChange={handleStateChange}
      />
    </SafeAreaProvider>
  );
}

/**
 * Returns the colour scheme, debounced by 500 ms on iOS: when the user leaves the app, iOS briefly switches to the
 * other scheme to take a screenshot.
 */
function useStableColorScheme() {
  const currentScheme = useColorScheme();
  const [stableScheme, setStableScheme] = useState(currentScheme);
  useEffect(() => {
    const timer = setTimeout(() => setStableScheme(currentScheme), 500);
    return () => clearTimeout(timer);
  }, [currentScheme]);
  return __iOS__ ? stableScheme : currentScheme;
}
