import type { CategoryNode } from '@/services/records/categories';
import type { Id } from '@/services/records/readers';
import type { RootState } from '../RootReducers';
import {
  createAppSelector,
  createLRUResultMemoizeSelector,
  createResultWeakMapMemoizeSelector,
  keepWhileReloading,
} from '../selectors/factories';
import { categoryArgument, categoryData, idPathArgument, type Path, pathArgument, topCategory } from './arguments';

// Selectors of the complete category tree, which is used to post ads.

export const childrenAt = (categories: readonly CategoryNode[], idPath: Path) =>
  idPath.reduce<readonly CategoryNode[]>(
    (level, wantedId) => level.find(({ id }) => id === wantedId)?.subCategories ?? [],
    categories,
  );

const toSubCategoryOption = ({ id, name, translation }: CategoryNode) => ({
  subCategoryId: id,
  subCategoryName: name,
  translation,
});

export const CreationSubCategorySelector = createAppSelector(
  [categoryData, idPathArgument],
  ({ fetching, subCategoryFetching, error, categories }, idPath) => ({
    of: idPath.join('/'),
    fetching,
    subCategoryFetching,
    error,
    subCategories: childrenAt(categories, idPath).map(toSubCategoryOption),
  }),
  keepWhileReloading('subCategories'),
);

export const CreationChildrenSelector = ({ categoryData: { categories } }: RootState, idPath: Path) =>
  idPath.length > 0 && childrenAt(categories, idPath.map(Number)).length > 0;

/** The id of the sub-category that is expanded at first. */
export const SubcategoryAccordionSelector = (state: RootState, categoryId: Id) =>
  String(topCategory(state, categoryId)?.subCategories?.find((node) => node.state === 'expanded')?.id ?? '');

/** The units that a price can refer to in a category, such as "per day". */
export const PriceTagSelector = createResultWeakMapMemoizeSelector(
  [topCategory, categoryArgument, pathArgument],
  (category, categoryId, path) =>
    Object.entries(category?.priceType?.[path.at(-1) ?? categoryId] ?? {}).map(([id, name]) => ({ id, name })),
);

export const SubCategoryAdCreationSelector = createLRUResultMemoizeSelector(
  [categoryData, topCategory],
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
