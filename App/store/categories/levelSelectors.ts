import { optionName } from '@/i18n/optionName';
import type { CategoryNode, Showroom } from '@/services/records/categories';
import type { Id } from '@/services/records/readers';
import type { RootState } from '../RootReducers';
import { featuredCards } from '../selectors/adCards';
import {
  createAppSelector,
  createLRUMemoizeSelector,
  createLRUResultMemoizeSelector,
  createResultWeakMapMemoizeSelector,
  keepWhileReloading,
} from '../selectors/factories';
import { categoryArgument, categoryData, type Path, pathArgument } from './arguments';
import { levelKey, type SubCategoryEntry } from './slice';
import { childrenAt } from './treeSelectors';

// The levels below a top category as they are browsed, each loaded when it is opened.

const isCategory = (entry: SubCategoryEntry): entry is CategoryNode => 'name' in entry;
const isShowroom = (entry: SubCategoryEntry): entry is Showroom => !isCategory(entry);

/** What the last level of a path lists, once that is loaded. */
const levelList = ({ categoryData: { subCategories } }: RootState, categoryId: Id = '', path: Path = []) =>
  subCategories?.[categoryId]?.[path.at(-1) ?? categoryId];

const levelError = ({ categoryData: { levelErrors } }: RootState, categoryId: Id = '', path: Path = []) =>
  levelErrors[levelKey(categoryId, path.at(-1))] ?? '';

/** The ids below a level, as far as browsing has loaded it, else as the start has brought the whole tree. */
export const childIds = (state: RootState, categoryId: Id, path: Path = []): readonly Id[] => {
  const loaded = levelList(state, categoryId, path)?.filter(isCategory);
  const known = loaded?.length ? loaded : childrenAt(state.categoryData.categories, [categoryId, ...path]);
  return known.map(({ id }) => id);
};

const listId = (_: RootState, categoryId: Id = '', path: Path = []) => [categoryId, ...path].join('/');

/** The names along a path, as far as its levels are loaded. */
export const SearchHeaderSubcategorySelector = createLRUMemoizeSelector(
  [categoryData, categoryArgument, pathArgument],
  ({ subCategories }, categoryId, path) =>
    path.flatMap((id, index) => {
      const level = subCategories?.[categoryId]?.[path[index - 1] ?? categoryId];
      const entry = level?.find((entry) => entry.id === id);
      return entry ? [titleOf(entry)] : [];
    }),
);

const titleOf = (entry: { title?: string | null; name?: string; translation?: CategoryNode['translation'] }) =>
  entry.title || optionName(entry);

export const SubCategorySelector = createAppSelector(
  [categoryData, levelList, levelError, listId],
  ({ fetching, subCategoryFetching }, entries, error, of) => ({
    of,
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
  keepWhileReloading('subCategories'),
);

/** Whether the last id of an id path has levels below it, and how many ads. */
export const SubCategoryChildrenSelector = createLRUResultMemoizeSelector(
  [
    (state: RootState, [categoryId, ...path]: Path) => levelList(state, categoryId, path.slice(0, -1)),
    (_: RootState, idPath: Path) => idPath.slice(1).at(-1),
  ],
  (entries = [], last) => {
    const entry = entries.filter(isCategory).find(({ id }) => String(id) === String(last));
    return { children: Number(entry?.children) > 0, count: entry?.count };
  },
);

export const ShowroomSelector = createResultWeakMapMemoizeSelector(
  [categoryData, levelList, levelError],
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
  [(state: RootState) => state.subCategoryFeatured, categoryArgument, pathArgument, listId],
  ({ fetching, error, featuredItems }, categoryId, path, of) => {
    const ads = featuredItems?.[path.at(-1) ?? categoryId];
    return { of, isLoaded: ads !== undefined, fetching, error, items: featuredCards(ads, categoryId) };
  },
  keepWhileReloading('items'),
);
