import type { NavigationAction, NavigationContainerRef, NavigationState, PartialState } from '@react-navigation/native';
import { createRef } from 'react';
import { NAVIGATION_SCREENS, type RouteName } from '@/config/RouteConstants';

/**
 * Ref to the navigation container, for code outside screens. `RootNavigation` ignores all calls until the container is
 * ready.
 */
export const navigationRef = createRef<NavigationContainerRef<ReactNavigation.RootParamList>>();

const getReadyContainer = () => (navigationRef.current?.isReady() ? navigationRef.current : undefined);

export const RootNavigation = {
  dispatch: (action: NavigationAction) => getReadyContainer()?.dispatch(action),
  getCurrentRoute: () => getReadyContainer()?.getCurrentRoute(),
  canGoBack: () => getReadyContainer()?.canGoBack() ?? false,
  goBack: () => RootNavigation.canGoBack() && getReadyContainer()?.goBack(),
  resetRoot: (state: NavigationState | PartialState<NavigationState>) => getReadyContainer()?.resetRoot(state),
};

export type RouteToOpen = { name: RouteName; params: object };

/** Replaces all open screens with a tab of My Ads, and opens `routesOnTop` above it. */
export const resetNavigationToMyAds = (
  tab: RouteName = NAVIGATION_SCREENS.activeAdScreen,
  ...routesOnTop: RouteToOpen[]
) => {
  const myAds = { name: NAVIGATION_SCREENS.myAds, state: { routes: [{ name: tab }] } };
  const home = { name: NAVIGATION_SCREENS.home, state: { routes: [myAds] } };
  RootNavigation.resetRoot({ index: routesOnTop.length, routes: [home, ...routesOnTop] });
};

export function getActiveRouteName(state: NavigationState | PartialState<NavigationState>): string {
  const route = state.routes[state.index ?? state.routes.length - 1];
  return route?.state ? getActiveRouteName(route.state) : (route?.name ?? '');
}

const findSplash = (state?: NavigationState) => state?.routes.find(({ name }) => name === NAVIGATION_SCREENS.splash);

/** Replaces the splash screen with the home screen. Screens that were opened on top of the splash screen stay open. */
export function leaveSplash() {
  const state = getReadyContainer()?.getRootState();
  const splash = findSplash(state);
  const payload = { name: NAVIGATION_SCREENS.home };
  if (splash) RootNavigation.dispatch({ type: 'REPLACE', payload, source: splash.key, target: state?.key });
}

/** Runs `callback` once the home screen has replaced the splash screen. The returned function cancels the callback. */
export function runAfterSplash(callback: () => void): () => void {
  const container = getReadyContainer();
  if (!container) throw new Error('The navigator is not ready yet');
  if (!findSplash(container.getRootState())) {
    callback();
    return () => undefined;
  }
  const unsubscribe = container.addListener('state', () => {
    if (findSplash(container.getRootState())) return;
    unsubscribe();
    callback();
  });
  return unsubscribe;
}
