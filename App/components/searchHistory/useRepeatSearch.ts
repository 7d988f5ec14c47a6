import { useNavigation } from '@react-navigation/native';
import { useSearchAnalytics } from '@/components/hooks/useSearchAnalytics';
import { NAVIGATION_SCREENS } from '@/config/RouteConstants';
import { createSearchFromHistory, getHistoryPath } from '@/store/searchHistory/createSearchFromHistory';
import type { SearchHistoryEntry } from '@/store/searchHistory/slice';

/** Returns a function that repeats a search from the history and reports it as `event` to analytics. */
export function useRepeatSearch(event: string) {
  const navigation = useNavigation();
  const sendEvent = useSearchAnalytics();
  return (entry: SearchHistoryEntry) => {
    navigation.navigate(NAVIGATION_SCREENS.searchScreen, createSearchFromHistory(entry));
    sendEvent(event, { ...entry, subCategoryId: getHistoryPath(entry).at(-1) }, { key: entry.key });
  };
}
