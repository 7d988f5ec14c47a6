import type { UnknownAction } from '@reduxjs/toolkit';
import { NAVIGATION_SCREENS, type RouteName } from '@/config/RouteConstants';
import { UserActiveAdActions } from '@/store/myAds/slice';
import { AdPostingActions } from '@/store/posting/slice';
import { useAppDispatch } from './storeHooks';
import { useThrottledCallback } from './useThrottledCallback';

const MIN_INTERVAL_MS = 10_000;
const noop = () => undefined;

/**
 * Returns a function that returns the handler to call when a route is opened. The handler of My Ads loads the user's
 * ads, and that of the sell flow resets the ad form, each at most once every ten seconds.
 */
export function useMyAdsInitialDispatch() {
  const dispatch = useAppDispatch();
  // Lets the pressed tab open before the store changes.
  const dispatchInNextFrame = (action: UnknownAction) => requestAnimationFrame(() => dispatch(action));
  const loadMyAds = useThrottledCallback(
    () => dispatchInNextFrame(UserActiveAdActions.initialListingLoading()),
    MIN_INTERVAL_MS,
  );
  const resetPosting = useThrottledCallback(
    () => dispatchInNextFrame(AdPostingActions.resetAdPostingState()),
    MIN_INTERVAL_MS,
  );
  const handlers: { [Route in RouteName]?: () => void } = {
    [NAVIGATION_SCREENS.myAds]: loadMyAds,
    [NAVIGATION_SCREENS.sellStack]: resetPosting,
  };
  const getHandler = (route: RouteName) => handlers[route] ?? noop;
  // Despite its name, `throttleDispatchActions` only returns a handler, which the caller has to call.
  return { throttleDispatchActions: getHandler };
}
