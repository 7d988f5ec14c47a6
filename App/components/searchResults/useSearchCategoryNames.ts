import { useAppSelector } from '@/components/hooks/storeHooks';
import { optionName } from '@/i18n/optionName';
import { isRTL } from '@/platform/flags';
import { VehicleCategoryLabels } from '@/services/adapters/vehicles';
import type { CategoryNode } from '@/services/records/categories';
import type { Id } from '@/services/records/schema';
import { SearchHeaderSubcategorySelector } from '@/store/categories/levelSelectors';
import { categoryInfoSelector } from '@/store/categories/selectors';
import { getSubCategoryIdPath, isCarSearch, type SearchValues } from '@/store/search/searchValues';

const CARS_LABEL = VehicleCategoryLabels[isRTL ? 'ar' : 'en'].cars;

/** Returns the names of the categories whose IDs are in `path`, up to the first ID that isn't found. */
function getCategoryNames(path: readonly Id[], nodes: readonly CategoryNode[] = []): string[] {
  const [id, ...remainingPath] = path;
  const node = nodes.find((child) => child.id === Number(id));
  return node ? [optionName(node), ...getCategoryNames(remainingPath, node.subCategories)] : [];
}

/**
 * Returns the name of the searched category and the names of its selected sub-categories. A selected job role or
 * showroom is included as the last sub-category.
 */
export function useSearchCategoryNames(search: SearchValues = {}) {
  const categoryId = Number(search.im_cl_category) || 0;
  const path = search.job_role ? [search.job_role] : getSubCategoryIdPath(search);
  const category = useAppSelector((state) => categoryInfoSelector(state, categoryId));
  // The category tree doesn't contain all names. Job roles, for example, are loaded when the user browses jobs.
  const namesLoadedWhileBrowsing = useAppSelector((state) => SearchHeaderSubcategorySelector(state, categoryId, path));
  const namesFromTree = getCategoryNames(path, category.subCategories);
  const loadedNames = namesFromTree.length ? namesFromTree : namesLoadedWhileBrowsing;
  // The app itself knows the name "Cars", and shows it until the categories have loaded.
  const names = !loadedNames.length && isCarSearch(search) ? [CARS_LABEL] : loadedNames;
  const showroomName = search.showroomData?.title;
  return { categoryName: optionName(category), subcategoryName: showroomName ? [...names, showroomName] : names };
}
