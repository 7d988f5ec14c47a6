import type { NavigationAction, NavigationContainerRef, NavigationState, PartialState } from '@react-navigation/native';
import { createRef } from 'react';
import { NAVIGATION_SCREENS, type RouteName } from '@/config/RouteConstants';

/** The one navigation container, for code outside screens; before it is ready, every wish is passed over. */
export const navigationRef = createRef<NavigationContainerRef<ReactNavigation.RootParamList>>();

const ready = () => (navigationRef.current?.isReady() ? navigationRef.current : undefined);

export const RootNavigation = {
  dispatch: (action: NavigationAction) => ready()?.dispatch(action),
  getCurrentRoute: () => ready()?.getCurrentRoute(),
  canGoBack: () => ready()?.canGoBack() ?? false,
  goBack: () => RootNavigation.canGoBack() && ready()?.goBack(),
  resetRoot: (state: NavigationState | PartialState<NavigationState>) => ready()?.resetRoot(state),
};

/** A screen above the tabs. */
export type Above = { name: RouteName; params: object };

/** Shows a tab of My Ads, and nothing above it but what is given. */
export const showMyAds = (tab: RouteName = NAVIGATION_SCREENS.activeAdScreen, ...above: Above[]) => {
  const myAds = { name: NAVIGATION_SCREENS.myAds, state: { routes: [{ name: tab }] } };
  const home = { name: NAVIGATION_SCREENS.home, state: { routes: [myAds] } };
  RootNavigation.resetRoot({ index: above.length, routes: [home, ...above] });
};

/** The route that the user sees, down through the navigators inside it. */
export function getActiveRouteName(state: NavigationState | PartialState<NavigationState>): string {
  const route = state.routes[state.index ?? state.routes.length - 1];
  return route?.state ? getActiveRouteName(route.state) : (route?.name ?? '');
}

const splashIn = (state?: NavigationState) => state?.routes.find(({ name }) => name === NAVIGATION_SCREENS.splash);

/** Puts the home in the place of the splash, whatever stands above it; without a splash it does nothing. */
export function leaveSplash() {
  const state = ready()?.getRootState();
  const splash = splashIn(state);
  const payload = { name: NAVIGATION_SCREENS.home };
  if (splash) RootNavigation.dispatch({ type: 'REPLACE', payload, source: splash.key, target: state?.key });
}

/** Runs `task` once the home is in place, at once if it is; returns the function that calls it off. */
export function afterSplash(task: () => void): () => void {
  const container = ready();
  if (!container) throw new Error('The navigator is not ready yet');
  if (!splashIn(container.getRootState())) {
    task();
    return () => undefined;
  }
  const stop = container.addListener('state', () => {
    if (splashIn(container.getRootState())) return;
    stop();
    task();
  });
  return stop;
}
