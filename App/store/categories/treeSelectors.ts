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

// The whole tree below the top categories, as ads are posted into it.

export const childrenAt = (categories: readonly CategoryNode[], idPath: Path) =>
  idPath.reduce<readonly CategoryNode[]>(
    (level, wanted) => level.find(({ id }) => id === wanted)?.subCategories ?? [],
    categories,
  );

const toChoice = ({ id, name, translation }: CategoryNode) => ({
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
    subCategories: childrenAt(categories, idPath).map(toChoice),
  }),
  keepWhileReloading('subCategories'),
);

export const CreationChildrenSelector = ({ categoryData: { categories } }: RootState, idPath: Path) =>
  idPath.length > 0 && childrenAt(categories, idPath.map(Number)).length > 0;

/** The part that stands open first, as text. */
export const SubcategoryAccordionSelector = (state: RootState, categoryId: Id) =>
  String(topCategory(state, categoryId)?.subCategories?.find((node) => node.state === 'expanded')?.id ?? '');

/** What a price may be for in the last level of a path, such as a day or the whole. */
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
      ...toChoice(node),
      type: node.type,
      state: node.state,
      subcategoriesArray: node.subCategories,
    })),
  }),
);
