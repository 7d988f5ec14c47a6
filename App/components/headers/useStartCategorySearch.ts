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
  return (searchText: string, { label: categoryName, value: categoryId }: DropDownOption) => {
    if (!searchText) return;
    const entry = { key: searchText, categoryId: Number(categoryId) || 0, categoryName };
    dispatch(SearchHistoryActions.addSearchRequest(entry));
    sendEvent(ANALYTICS_EVENT.GLOBAL_SEARCH, entry, { key: searchText });
    navigation.navigate(NAVIGATION_SCREENS.searchScreen, createSearchRouteParams(entry));
  };
}
