import { useAppSelector } from '@/components/hooks/storeHooks';
import { optionName } from '@/i18n/optionName';
import { isRTL } from '@/platform/flags';
import { VehicleCategoryLabels } from '@/services/adapters/vehicles';
import type { CategoryNode } from '@/services/records/categories';
import type { Id } from '@/services/records/readers';
import { SearchHeaderSubcategorySelector } from '@/store/categories/levelSelectors';
import { categoryInfoSelector } from '@/store/categories/selectors';
import { isCarSearch, pathOf, type SearchValues } from '@/store/search/searchValues';

/** Cars have a name before the categories are here. */
const CARS = VehicleCategoryLabels[isRTL ? 'ar' : 'en'].cars;

/** The names of the levels that a path leads through, as far as they are known. */
function namesAlong(path: readonly Id[], nodes: readonly CategoryNode[] = []): string[] {
  const [id, ...deeper] = path;
  const node = nodes.find((one) => one.id === Number(id));
  return node ? [optionName(node), ...namesAlong(deeper, node.subCategories)] : [];
}

/** What is searched, in words: the category, and the levels below it down to a role or a showroom. */
export function useScopeNames(search: SearchValues = {}) {
  const categoryId = Number(search.im_cl_category) || 0;
  const path = search.job_role ? [search.job_role] : pathOf(search);
  const category = useAppSelector((state) => categoryInfoSelector(state, categoryId));
  const browsed = useAppSelector((state) => SearchHeaderSubcategorySelector(state, categoryId, path));
  const levels = [namesAlong(path, category.subCategories), browsed, isCarSearch(search) ? [CARS] : []];
  const names = levels.find(({ length }) => length) ?? [];
  const showroom = search.showroomData?.title;
  return { categoryName: optionName(category), subcategoryName: showroom ? [...names, showroom] : names };
}
