import { useNavigation } from '@react-navigation/native';
import type { StackNavigationProp } from '@react-navigation/stack';
import { useThrottle } from '@/components/hooks/useThrottle';
import type { NavigateFactory } from '@/components/listRows/subCategories';
import { ANALYTICS_EVENT } from '@/config/AnalyticsConstants';
import { CATEGORIES_IDS } from '@/config/CategoryConstants';
import { SHOWROOM_SUB_IDS } from '@/config/FilterConstants';
import { isProperty } from '@/config/PropertiesConstants';
import { NAVIGATION_SCREENS } from '@/config/RouteConstants';
import { t } from '@/i18n/translate';
import type { RootStackParams } from '@/navigation/params';
import type { Id } from '@/services/records/readers';
import { scopeOf } from '@/store/search/scopeOf';
import type { SearchValues } from '@/store/search/searchValues';
import { firebaseAnalyticsEvent } from '@/utils/analytics';
import { getSingleValue } from '@/utils/ValueHelpers';

/** A level of the category tree, with the way to it. */
export type Level = {
  categoryId: number;
  categoryName: string;
  path: readonly number[];
  names: readonly string[];
};

export const isJobs = (categoryId: number) =>
  categoryId === CATEGORIES_IDS.Jobs || categoryId === CATEGORIES_IDS.JobSeeker;
export const isRewards = (categoryId: number) => categoryId === CATEGORIES_IDS.ZelloraRewards;
export const isShowrooms = (id?: number) => SHOWROOM_SUB_IDS.includes(id ?? 0);

type Row = [...Parameters<NavigateFactory>, more?: SearchValues];

/** `open(id, title, hasChildren)` makes the tap of a row: it leads to the next level, or to the ads of the row. */
export function useOpenLevel({ categoryId, categoryName, path, names }: Level) {
  const navigation = useNavigation<StackNavigationProp<RootStackParams>>();

  return useThrottle((...[tapped, name, hasChildren, more = {}]: Row) => {
    const id = Number(getSingleValue<Id>(tapped));
    const title = getSingleValue<string>(name) ?? '';
    // Below properties and offers, levels count anew from 1; elsewhere a row may name the level that it stands on.
    const repeats = !isProperty(categoryId) && !isRewards(categoryId) && (id === categoryId || id === path.at(-1));
    const subCategoryId = repeats ? path : [...path, id];
    const subCategoryName = repeats ? names : [...names, title];
    const allJobs = t(categoryId === CATEGORIES_IDS.JobSeeker ? 'subCategory:seekerJobs' : 'subCategory:allJobs');
    firebaseAnalyticsEvent(ANALYTICS_EVENT.BROWSE_SUBCATEGORY, {
      categoryId: String(categoryId),
      categoryName,
      subCategoryId: String(id || categoryId),
      subCategoryName: id ? title : allJobs,
    });

    if (hasChildren || (isShowrooms(id) && !more.showroomData)) {
      const hideTopRow = !hasChildren || !(isProperty(categoryId) || isRewards(categoryId));
      const params = { categoryId, categoryName, subCategoryId, subCategoryName, hideTopRow };
      return navigation.push(NAVIGATION_SCREENS.subCategoryScreen, params);
    }
    navigation.navigate(NAVIGATION_SCREENS.searchScreen, {
      categoryName,
      searchValues: { ...scopeOf(categoryId, more.showroomData ? path : subCategoryId), ...more },
    });
  }, 500);
}
