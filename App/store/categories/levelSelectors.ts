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
  getOpenedCategoryId,
  getSubCategoryPathArgument,
} from './selectorArguments';
import { type CategoryOrShowroom, getCategoryLevelKey } from './slice';
import { findSubCategories } from './treeSelectors';

// Selectors for browsing the sub-categories of a top-level category. Each list of sub-categories is loaded when the
// user opens it.

const isCategory = (entry: CategoryOrShowroom): entry is CategoryNode => 'name' in entry;
const isShowroom = (entry: CategoryOrShowroom): entry is Showroom => !isCategory(entry);

/** Returns what the user sees after opening a category: its sub-categories or showrooms; undefined if not loaded. */
function selectLevelEntries(state: RootState, topCategoryId: Id = '', path: CategoryIdPath = []) {
  const listsOfTopCategory = state.categoryData.subCategories?.[topCategoryId];
  return listsOfTopCategory?.[getOpenedCategoryId(topCategoryId, path)];
}

function selectLevelError(state: RootState, topCategoryId: Id = '', path: CategoryIdPath = []) {
  const key = getCategoryLevelKey(topCategoryId, getOpenedCategoryId(topCategoryId, path));
  return state.categoryData.levelErrors[key] ?? '';
}

/**
 * Returns the ids of a category's sub-categories. If the user hasn't opened the category yet, the ids come from the
 * complete category tree.
 */
export function getSubCategoryIds(state: RootState, topCategoryId: Id, path: CategoryIdPath = []): readonly Id[] {
  const loaded = selectLevelEntries(state, topCategoryId, path)?.filter(isCategory);
  const subCategories = loaded?.length
    ? loaded
    : findSubCategories(state.categoryData.categories, [topCategoryId, ...path]);
  return subCategories.map(({ id }) => id);
}

const getListKey = (_: RootState, categoryId: Id = '', path: CategoryIdPath = []) => [categoryId, ...path].join('/');

/** The titles of the sub-categories in `path`. Sub-categories that aren't loaded are left out. */
export const SearchHeaderSubcategorySelector = createLRUMemoizeSelector(
  [categoryData, getCategoryIdArgument, getSubCategoryPathArgument],
  ({ subCategories }, topCategoryId, path) => {
    const titles: string[] = [];
    let parentId = topCategoryId;
    for (const id of path) {
      const entry = subCategories?.[topCategoryId]?.[parentId]?.find((sibling) => sibling.id === id);
      if (entry) titles.push(getTitle(entry));
      parentId = id;
    }
    return titles;
  },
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

/** Finds the last sub-category of a path in the loaded list of its parent's sub-categories. */
function findLoadedSubCategory(state: RootState, [topCategoryId, ...path]: CategoryIdPath) {
  const subCategoryId = path.at(-1);
  const parentPath = path.slice(0, -1);
  const siblings = selectLevelEntries(state, topCategoryId, parentPath)?.filter(isCategory);
  return siblings?.find(({ id }) => String(id) === String(subCategoryId));
}

/** Whether a sub-category has sub-categories of its own (`children`), and its number of ads (`count`). */
export const SubCategoryChildrenSelector = createLRUResultMemoizeSelector([findLoadedSubCategory], (subCategory) => ({
  children: Number(subCategory?.children) > 0,
  count: subCategory?.count,
}));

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
    const ads = featuredItems?.[getOpenedCategoryId(categoryId, path)];
    return { listKey, isLoaded: ads !== undefined, fetching, error, items: toFeaturedCards(ads, categoryId) };
  },
  reusePreviousResultWhileReloading('items'),
);
