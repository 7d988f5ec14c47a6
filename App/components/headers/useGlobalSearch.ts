import { useNavigation } from '@react-navigation/native';
import type { DropDownOption } from '@/components/dropDown/Select';
import { useAppDispatch, useAppSelector } from '@/components/hooks/storeHooks';
import { ANALYTICS_EVENT, ANALYTICS_EVENT_PARAM } from '@/config/AnalyticsConstants';
import { CATEGORIES_IDS, SUB_CATEGORIES_IDS } from '@/config/CategoryConstants';
import { NAVIGATION_SCREENS } from '@/config/RouteConstants';
import { UserInfoSelector } from '@/store/auth/selectors';
import type { SearchValues } from '@/store/search/searchValues';
import { SearchHistoryActions } from '@/store/searchHistory/slice';
import { firebaseAnalyticsEvent } from '@/utils/analytics';

/** Cars are a part of the vehicles; every other option is a category of its own. */
const scopeOf = (categoryId: number): SearchValues =>
  categoryId === SUB_CATEGORIES_IDS.Cars
    ? { im_cl_category: CATEGORIES_IDS.Vehicles, cl_category: [categoryId] }
    : { im_cl_category: categoryId };

/** Searches a category for a text: remembers the search, counts it and shows what is found. */
export function useGlobalSearch() {
  const navigation = useNavigation();
  const dispatch = useAppDispatch();
  const userId = useAppSelector((state) => UserInfoSelector(state).userInfo?.uid);
  return (keyword: string, { label: categoryName, value }: DropDownOption) => {
    if (!keyword) return;
    const categoryId = Number(value) || 0;
    dispatch(SearchHistoryActions.addSearchRequest({ key: keyword, categoryId, categoryName }));
    firebaseAnalyticsEvent(ANALYTICS_EVENT.GLOBAL_SEARCH, {
      key: keyword,
      categoryId: categoryId ? String(categoryId) : '-',
      categoryName: categoryName || '-',
      userId: String(userId ?? ANALYTICS_EVENT_PARAM.ANONYMOUS_USER),
    });
    navigation.navigate(NAVIGATION_SCREENS.searchScreen, {
      categoryName,
      globalSearch: !categoryId,
      searchValues: { ...scopeOf(categoryId), keyword },
    });
  };
}
