import { useNavigation } from '@react-navigation/native';
import type { DropDownOption } from '@/components/dropDown/Select';
import { useAppDispatch } from '@/components/hooks/storeHooks';
import { useSearchAnalytics } from '@/components/hooks/useSearchAnalytics';
import { ANALYTICS_EVENT } from '@/config/AnalyticsConstants';
import { NAVIGATION_SCREENS } from '@/config/RouteConstants';
import { createSearchRouteParams } from '@/store/searchHistory/createSearchRouteParams';
import { SearchHistoryActions } from '@/store/searchHistory/slice';

/**
 * Returns a function that searches a category for a text: it adds the search to the history, logs it in analytics and
 * opens the results.
 */
export function useStartCategorySearch() {
  const navigation = useNavigation();
  const dispatch = useAppDispatch();
  const sendEvent = useSearchAnalytics();
  return (key: string, { label: categoryName, value }: DropDownOption) => {
    if (!key) return;
    const entry = { key, categoryId: Number(value) || 0, categoryName };
    dispatch(SearchHistoryActions.addSearchRequest(entry));
    sendEvent(ANALYTICS_EVENT.GLOBAL_SEARCH, entry, { key });
    navigation.navigate(NAVIGATION_SCREENS.searchScreen, createSearchRouteParams(entry));
  };
}
