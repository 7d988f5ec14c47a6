import { useNavigation } from '@react-navigation/native';
import type { DropDownOption } from '@/components/dropDown/Select';
import { useAppDispatch } from '@/components/hooks/storeHooks';
import { useSearchEvent } from '@/components/hooks/useSearchEvent';
import { ANALYTICS_EVENT } from '@/config/AnalyticsConstants';
import { NAVIGATION_SCREENS } from '@/config/RouteConstants';
import { searchOf } from '@/store/searchHistory/searchOf';
import { SearchHistoryActions } from '@/store/searchHistory/slice';

/** Returns a function that searches a category: it adds the search to the history, reports it and opens the results. */
export function useGlobalSearch() {
  const navigation = useNavigation();
  const dispatch = useAppDispatch();
  const sendEvent = useSearchEvent();
  return (key: string, { label: categoryName, value }: DropDownOption) => {
    if (!key) return;
    const entry = { key, categoryId: Number(value) || 0, categoryName };
    dispatch(SearchHistoryActions.addSearchRequest(entry));
    sendEvent(ANALYTICS_EVENT.GLOBAL_SEARCH, entry, { key });
    navigation.navigate(NAVIGATION_SCREENS.searchScreen, searchOf(entry));
  };
}
