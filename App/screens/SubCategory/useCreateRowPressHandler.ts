import { useNavigation } from '@react-navigation/native';
import type { StackNavigationProp } from '@react-navigation/stack';
import { useThrottle } from '@/components/hooks/useThrottle';
import type { PressHandlerFactory } from '@/components/listRows/subCategoryTypes';
import { ANALYTICS_EVENT } from '@/config/AnalyticsConstants';
import { CATEGORIES_IDS } from '@/config/CategoryConstants';
import { isShowroomCategory } from '@/config/FilterConstants';
import { isPropertyCategory } from '@/config/PropertiesConstants';
import { NAVIGATION_SCREENS } from '@/config/RouteConstants';
import { t } from '@/i18n/translate';
import type { RootStackParams } from '@/navigation/params';
import type { Id } from '@/services/records/schema';
import { createCategorySearchValues } from '@/store/search/createCategorySearchValues';
import type { SearchValues } from '@/store/search/searchValues';
import { firebaseAnalyticsEvent } from '@/utils/analytics';
import { getSingleValue } from '@/utils/ValueHelpers';

/** A level of the category tree, with the ids and names of the sub-categories that lead to it. */
export type CategoryLevel = {
  categoryId: number;
  categoryName: string;
  path: readonly number[];
  names: readonly string[];
};

export const isJobCategory = (categoryId: number) =>
  categoryId === CATEGORIES_IDS.Jobs || categoryId === CATEGORIES_IDS.JobSeeker;
export const isRewardsCategory = (categoryId: number) => categoryId === CATEGORIES_IDS.ZelloraRewards;

type RowHandlerArguments = [...Parameters<PressHandlerFactory>, extraSearchValues?: SearchValues];

/**
 * Returns a function that creates the press handler of a row. The handler opens the next level, or a search if the row
 * has no children.
 */
export function useCreateRowPressHandler({ categoryId, categoryName, path, names }: CategoryLevel) {
  const navigation = useNavigation<StackNavigationProp<RootStackParams>>();

  return useThrottle((...rowArguments: RowHandlerArguments) => {
    const [idOrPair, titleOrPair, hasChildren, extraSearchValues = {}] = rowArguments;
    const { showroomData } = extraSearchValues;
    // A row inside an accordion passes pairs. Their last value belongs to the row, the first one to its parent.
    const id = Number(getSingleValue<Id>(idOrPair));
    const title = getSingleValue<string>(titleOrPair) ?? '';
    // A row with the current level's id selects everything in this level. This doesn't apply to properties and offers,
    // because a sub-category can have the same id as its parent there.
    const isSameLevel =
      !isPropertyCategory(categoryId) && !isRewardsCategory(categoryId) && (id === categoryId || id === path.at(-1));
    const subCategoryId = isSameLevel ? path : [...path, id];
    const subCategoryName = isSameLevel ? names : [...names, title];
    // The row "All jobs" has the id 0 and no title.
    const allJobs = t(categoryId === CATEGORIES_IDS.JobSeeker ? 'subCategory:seekerJobs' : 'subCategory:allJobs');
    firebaseAnalyticsEvent(ANALYTICS_EVENT.BROWSE_SUBCATEGORY, {
      categoryId: String(categoryId),
      categoryName,
      subCategoryId: String(id || categoryId),
      subCategoryName: id ? title : allJobs,
    });

    const opensShowroomList = isShowroomCategory(id) && !showroomData;
    if (hasChildren || opensShowroomList) {
      // Below the top level, only properties and offers have a row of featured ads.
      const hasTopRow = hasChildren && (isPropertyCategory(categoryId) || isRewardsCategory(categoryId));
      const hideTopRow = !hasTopRow;
      const params = { categoryId, categoryName, subCategoryId, subCategoryName, hideTopRow };
      return navigation.push(NAVIGATION_SCREENS.subCategoryScreen, params);
    }
    navigation.navigate(NAVIGATION_SCREENS.searchScreen, {
      categoryName,
      searchValues: {
        // A showroom's id isn't the id of a sub-category, so it must not be part of the path.
        ...createCategorySearchValues(categoryId, showroomData ? path : subCategoryId),
        ...extraSearchValues,
      },
    });
  }, 500);
}
