import { useNavigation } from '@react-navigation/native';
import { useSearchAnalytics } from '@/components/hooks/useSearchAnalytics';
import { NAVIGATION_SCREENS } from '@/config/RouteConstants';
import { createSearchRouteParams, getHistorySubCategoryIdPath } from '@/store/searchHistory/createSearchRouteParams';
import type { SearchHistoryEntry } from '@/store/searchHistory/slice';

/** Returns a function that shows the results of a search, and reports it as `event` to analytics. */
export function useOpenSearchResults(event: string) {
  const navigation = useNavigation();
  const sendEvent = useSearchAnalytics();
  return (entry: SearchHistoryEntry) => {
    navigation.navigate(NAVIGATION_SCREENS.searchScreen, createSearchRouteParams(entry));
    const subCategoryId = getHistorySubCategoryIdPath(entry).at(-1);
    const searchedCategory = { ...entry, subCategoryId };
    const otherEventParameters = { key: entry.key };
    sendEvent(event, searchedCategory, otherEventParameters);
  };
}
