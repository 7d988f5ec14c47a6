import { optionName } from '@/i18n/optionName';
import type { CategoryNode, Showroom } from '@/services/records/categories';
import type { Id } from '@/services/records/schema';
import type { RootState } from '../RootReducers';
import { toFeaturedCards } from '../selectors/adCards';
import {
  createAppSelector,
  createLRUMemoizeSelector,
  createLRUResultMemoizeSelector,
  createResultWeakMapMemoizeSelector,
  reusePreviousResultWhileReloading,
} from '../selectors/factories';
import {
  type CategoryIdPath,
  categoryData,
  getCategoryIdArgument,
  getSubCategoryPathArgument,
} from './selectorArguments';
import { type CategoryOrShowroom, getCategoryLevelKey } from './slice';
import { findSubCategories } from './treeSelectors';

// Selectors for browsing the sub-categories of a top-level category. Each list of sub-categories is loaded when the
// user opens it.

const isCategory = (entry: CategoryOrShowroom): entry is CategoryNode => 'name' in entry;
const isShowroom = (entry: CategoryOrShowroom): entry is Showroom => !isCategory(entry);

/** Returns what the user sees after opening a category: its sub-categories or showrooms; undefined if not loaded. */
const selectLevelEntries = (
  { categoryData: { subCategories } }: RootState,
  categoryId: Id = '',
  path: CategoryIdPath = [],
) => subCategories?.[categoryId]?.[path.at(-1) ?? categoryId];

const selectLevelError = (
  { categoryData: { levelErrors } }: RootState,
  categoryId: Id = '',
  path: CategoryIdPath = [],
) => levelErrors[getCategoryLevelKey(categoryId, path.at(-1))] ?? '';

/**
 * Returns the ids of a category's sub-categories. If the user hasn't opened the category yet, the ids come from the
 * complete category tree.
 */
export const getSubCategoryIds = (state: RootState, categoryId: Id, path: CategoryIdPath = []): readonly Id[] => {
  const loaded = selectLevelEntries(state, categoryId, path)?.filter(isCategory);
  const subCategories = loaded?.length
    ? loaded
    : findSubCategories(state.categoryData.categories, [categoryId, ...path]);
  return subCategories.map(({ id }) => id);
};

const getListKey = (_: RootState, categoryId: Id = '', path: CategoryIdPath = []) => [categoryId, ...path].join('/');

/** The titles of the sub-categories in `path`. Sub-categories that aren't loaded are left out. */
export const SearchHeaderSubcategorySelector = createLRUMemoizeSelector(
  [categoryData, getCategoryIdArgument, getSubCategoryPathArgument],
  ({ subCategories }, categoryId, path) =>
    path.flatMap((id, index) => {
      const parentId = path[index - 1] ?? categoryId;
      const entry = subCategories?.[categoryId]?.[parentId]?.find((sibling) => sibling.id === id);
      return entry ? [getTitle(entry)] : [];
    }),
);

const getTitle = (entry: { title?: string | null; name?: string; translation?: CategoryNode['translation'] }) =>
  entry.title || optionName(entry);

export const SubCategorySelector = createAppSelector(
  [categoryData, selectLevelEntries, selectLevelError, getListKey],
  ({ fetching, subCategoryFetching }, entries, error, listKey) => ({
    listKey,
    isLoaded: entries !== undefined,
    fetching,
    subCategoryFetching,
    error,
    subCategories: (entries ?? [])
      .filter(isCategory)
      .map(({ id, purposeId, name, children = 0, count, translation }) => ({
        subCategoryId: Number(id),
        purposeId,
        subCategoryName: name,
        children: children > 0,
        count: count || 0,
        translation,
      })),
  }),
  reusePreviousResultWhileReloading('subCategories'),
);

/** For the last category in `idPath`: whether it has sub-categories (`children`), and its number of ads (`count`). */
export const SubCategoryChildrenSelector = createLRUResultMemoizeSelector(
  [
    (state: RootState, [categoryId, ...path]: CategoryIdPath) =>
      selectLevelEntries(state, categoryId, path.slice(0, -1)),
    (_: RootState, idPath: CategoryIdPath) => idPath.slice(1).at(-1),
  ],
  (entries = [], lastId) => {
    const entry = entries.filter(isCategory).find(({ id }) => String(id) === String(lastId));
    return { children: Number(entry?.children) > 0, count: entry?.count };
  },
);

export const ShowroomSelector = createResultWeakMapMemoizeSelector(
  [categoryData, selectLevelEntries, selectLevelError],
  ({ fetching }, entries, error) => ({
    fetching,
    error,
    showrooms: (entries ?? []).filter(isShowroom).map((showroom) => ({
      id: Number(showroom.id),
      title: showroom.title,
      pictures: showroom.pictures ?? [],
      path: showroom.path,
      uid: showroom.poster?.uid ?? '',
      ownerName: showroom.poster?.name ?? '',
      categoryId: String(showroom.category_id ?? ''),
      subcategoryId: String(showroom.subcategory_id ?? ''),
      phone: showroom.phone ?? '',
      email: showroom.email ?? '',
      whatsapp: showroom.whatsapp ?? '',
      url: showroom.url ?? '',
      location: showroom.location,
      zones: showroom.zones,
      building: showroom.building,
      street: showroom.street,
    })),
  }),
);

export const SubCategoryFeaturedSelector = createAppSelector(
  [(state: RootState) => state.subCategoryFeatured, getCategoryIdArgument, getSubCategoryPathArgument, getListKey],
  ({ fetching, error, featuredItems }, categoryId, path, listKey) => {
    const ads = featuredItems?.[path.at(-1) ?? categoryId];
    return { listKey, isLoaded: ads !== undefined, fetching, error, items: toFeaturedCards(ads, categoryId) };
  },
  reusePreviousResultWhileReloading('items'),
);
