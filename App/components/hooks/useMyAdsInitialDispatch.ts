import { NAVIGATION_SCREENS, type RouteName } from '@/config/RouteConstants';
import { UserActiveAdActions } from '@/store/myAds/slice';
import { AdPostingActions } from '@/store/posting/slice';
import { useAppDispatch } from './storeHooks';
import { useDebounce } from './useDebounce';

const MIN_INTERVAL_MS = 10_000;
const noop = () => undefined;

/**
 * `throttleDispatchActions(route)` returns the function to call when `route` is opened. For My Ads, it loads the user's
 * ads. For the sell flow, it resets the ad form. Each of these runs at most once every ten seconds.
 */
export function useMyAdsInitialDispatch() {
  const dispatch = useAppDispatch();
  const loadMyAds = useDebounce(
    () => requestAnimationFrame(() => dispatch(UserActiveAdActions.initialListingLoading())),
    MIN_INTERVAL_MS,
  );
  const resetPosting = useDebounce(
    () => requestAnimationFrame(() => dispatch(AdPostingActions.resetAdPostingState())),
    MIN_INTERVAL_MS,
  );
  const handlers: { [Route in RouteName]?: () => void } = {
    [NAVIGATION_SCREENS.myAds]: loadMyAds,
    [NAVIGATION_SCREENS.sellStack]: resetPosting,
  };
  return { throttleDispatchActions: (route: RouteName) => handlers[route] ?? noop };
}
