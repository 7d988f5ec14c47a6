import type { CategoryNode } from '@/services/records/categories';
import type { Id } from '@/services/records/schema';
import type { RootState } from '../RootReducers';
import {
  createAppSelector,
  createLRUResultMemoizeSelector,
  createResultWeakMapMemoizeSelector,
  reusePreviousResultWhileReloading,
} from '../selectors/factories';
import {
  type CategoryIdPath,
  categoryData,
  findTopCategoryById,
  getCategoryIdArgument,
  getCategoryPathArgument,
  getOpenedCategoryId,
  getSubCategoryPathArgument,
} from './selectorArguments';

// Selectors of the complete category tree, which is used to post ads.

/** Returns the sub-categories of the last category in `idPath`, or all top-level categories if the path is empty. */
export function findSubCategories(categories: readonly CategoryNode[], idPath: CategoryIdPath) {
  let level = categories;
  for (const selectedId of idPath) level = level.find(({ id }) => id === selectedId)?.subCategories ?? [];
  return level;
}

const toSubCategoryOption = ({ id, name, translation }: CategoryNode) => ({
  subCategoryId: id,
  subCategoryName: name,
  translation,
});

export const CreationSubCategorySelector = createAppSelector(
  [categoryData, getCategoryPathArgument],
  ({ fetching, subCategoryFetching, error, categories }, idPath) => ({
    listKey: idPath.join('/'),
    fetching,
    subCategoryFetching,
    error,
    subCategories: findSubCategories(categories, idPath).map(toSubCategoryOption),
  }),
  reusePreviousResultWhileReloading('subCategories'),
);

/** Whether the last category in `idPath` has sub-categories. */
export const CreationChildrenSelector = ({ categoryData: { categories } }: RootState, idPath: CategoryIdPath) =>
  idPath.length > 0 && findSubCategories(categories, idPath.map(Number)).length > 0;

/** The id of the sub-category that is initially expanded. */
export const SubcategoryAccordionSelector = (state: RootState, categoryId: Id) =>
  String(findTopCategoryById(state, categoryId)?.subCategories?.find((node) => node.state === 'expanded')?.id ?? '');

/** The units that a price can refer to in a category, such as "per hour". */
export const PriceTagSelector = createResultWeakMapMemoizeSelector(
  [findTopCategoryById, getCategoryIdArgument, getSubCategoryPathArgument],
  (category, categoryId, path) =>
    Object.entries(category?.priceType?.[getOpenedCategoryId(categoryId, path)] ?? {}).map(([id, name]) => ({
      id,
      name,
    })),
);

export const SubCategoryAdCreationSelector = createLRUResultMemoizeSelector(
  [categoryData, findTopCategoryById],
  ({ fetching, subCategoryFetching, error }, categoryData) => ({
    fetching,
    subCategoryFetching,
    error,
    categoryData,
    subCategories: (categoryData?.subCategories ?? []).map((node) => ({
      ...toSubCategoryOption(node),
      type: node.type,
      state: node.state,
      subcategoriesArray: node.subCategories,
    })),
  }),
);
