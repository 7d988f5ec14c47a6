import { useNavigation } from '@react-navigation/native';
import { useSearchEvent } from '@/components/hooks/useSearchEvent';
import { NAVIGATION_SCREENS } from '@/config/RouteConstants';
import { pathOfEntry, searchOf } from '@/store/searchHistory/searchOf';
import type { SearchHistoryEntry } from '@/store/searchHistory/slice';

/** Returns a function that repeats a search from the history and reports it as `event` to analytics. */
export function useReplay(event: string) {
  const navigation = useNavigation();
  const sendEvent = useSearchEvent();
  return (entry: SearchHistoryEntry) => {
    navigation.navigate(NAVIGATION_SCREENS.searchScreen, searchOf(entry));
    sendEvent(event, { ...entry, subCategoryId: pathOfEntry(entry).at(-1) }, { key: entry.key });
  };
}
