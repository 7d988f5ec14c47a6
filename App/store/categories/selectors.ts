/*
 * Turns the stored categories into the records that screens show. The list selector reduces each
 * category to a fixed set of fields and, on request, puts "Cars" in front; the info selector looks
 * up a single top-level category. Both give "Vehicles" its changed label, so the two must stay in
 * step.
 */
import { CATEGORIES_IDS, SUB_CATEGORIES_IDS } from '@/config/CategoryConstants';
import { VehicleCategoryLabels } from '@/services/adapters/vehicles';
import type { CategoryNode } from '@/services/records/categories';
import type { RootState } from '../RootReducers';
import { createAppSelector, createLRUMemoizeSelector, reusePreviousResultWhileReloading } from '../selectors/factories';
import { categoryData, findTopCategoryById, getCategoryIdArgument } from './selectorArguments';

/**
 * The app shows "Cars" as a separate category. It therefore renames "Vehicles", which also contains cars, to "Other
 * Vehicles".
 */
const getVehicleLabels = (entry: 'cars' | 'otherVehicles') => ({
  name: VehicleCategoryLabels.en[entry],
  translation: { en: VehicleCategoryLabels.en[entry], ar: VehicleCategoryLabels.ar[entry] },
});

const CARS_CATEGORY = { id: SUB_CATEGORIES_IDS.Cars, subCategories: [], count: 0, ...getVehicleLabels('cars') };

/**
 * Fills in both languages, so readers of `translation` get an empty string where a category has no
 * text.
 */
const toCategoryRecord = ({ id, name, subCategories, count, translation }: CategoryNode) => ({
  id,
  name,
  subCategories,
  count,
  translation: { en: '', ar: '', ...translation },
});

/**
 * Moves "Vehicles" up behind "Cars" and keeps the order of the rest: Sofas, Vehicles, Jobs becomes
 * Cars, Other Vehicles, Sofas, Jobs.
 */
function addCarsCategory(categories: ReturnType<typeof toCategoryRecord>[]) {
  const isVehicles = ({ id }: { id: number }) => id === CATEGORIES_IDS.Vehicles;
  const vehicles = categories
    .filter(isVehicles)
    .map((category) => ({ ...category, ...getVehicleLabels('otherVehicles') }));
  return [CARS_CATEGORY, ...vehicles, ...categories.filter((category) => !isVehicles(category))];
}

/**
 * An empty list stays empty even with `carsFirst`; otherwise "Cars" would stand alone before the
 * categories have loaded.
 */
export const CategorySelector = createAppSelector(
  [categoryData, (_: RootState, carsFirst = false) => carsFirst],
  ({ fetching, error, categories }, carsFirst) => {
    const records = categories.map(toCategoryRecord);
    return {
      listKey: carsFirst,
      fetching,
      error,
      categoryField: carsFirst && records.length ? addCarsCategory(records) : records,
    };
  },
  reusePreviousResultWhileReloading('categoryField'),
);

export const CategoryRefreshingSelector = (state: RootState) => state.categoryData.refreshing;

/**
 * An unknown id yields an empty object, except that of "Vehicles", which gets its labels even
 * before the categories load.
 */
export const categoryInfoSelector = createLRUMemoizeSelector(
  [findTopCategoryById, getCategoryIdArgument],
  (category, categoryId): Partial<CategoryNode> => {
    const { count: _, ...info } = category ?? {};
    // "Vehicles" is shown as "Other Vehicles", because "Cars" is a separate category of the app.
    return categoryId === CATEGORIES_IDS.Vehicles ? { ...info, ...getVehicleLabels('otherVehicles') } : info;
  },
);

export const SubCategoryRefreshingSelector = (state: RootState) => state.categoryData.subCategoryRefreshing;
