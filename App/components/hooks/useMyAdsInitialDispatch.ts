import { NAVIGATION_SCREENS, type RouteName } from '@/config/RouteConstants';
import { UserActiveAdActions } from '@/store/myAds/slice';
import { AdPostingActions } from '@/store/posting/slice';
import { useAppDispatch } from './storeHooks';
import { useDebounce } from './useDebounce';

const FRESH_FOR = 10_000;
const nothing = () => undefined;

/** What My Ads and the sell flow need when the user goes there: each at most once in ten seconds, in the frame after the move. */
export function useMyAdsInitialDispatch() {
  const dispatch = useAppDispatch();
  const loadMyAds = useDebounce(
    () => requestAnimationFrame(() => dispatch(UserActiveAdActions.initialListingLoading())),
    FRESH_FOR,
  );
  const resetPosting = useDebounce(
    () => requestAnimationFrame(() => dispatch(AdPostingActions.resetAdPostingState())),
    FRESH_FOR,
  );
  const handlers: { [Route in RouteName]?: () => void } = {
    [NAVIGATION_SCREENS.myAds]: loadMyAds,
    [NAVIGATION_SCREENS.sellStack]: resetPosting,
  };
  return { throttleDispatchActions: (route: RouteName) => handlers[route] ?? nothing };
}
