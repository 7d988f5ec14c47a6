import { CATEGORIES_IDS } from '@/config/CategoryConstants';
import { SHOWROOM_SUB_IDS } from '@/config/FilterConstants';
import type { FilterOption, Translation } from '@/services/records/options';
import type { Id } from '@/services/records/readers';

type Level = readonly { subCategoryId: Id; subCategoryName?: string; translation?: Translation }[];

export const isShowrooms = (id?: Id) => SHOWROOM_SUB_IDS.includes(Number(id));

/** One level of types as options. */
export function typeOptions(level: Level, categoryId: Id, parent?: Id): FilterOption[] {
  // In other categories a level may name the one above it again; types of homes count anew from 1.
  const repeats = (id: Id) =>
    Number(categoryId) !== CATEGORIES_IDS.Properties && [categoryId, parent].some((one) => String(one) === String(id));
  return level
    .filter(({ subCategoryId: id }) => !repeats(id) && !isShowrooms(id))
    .map(({ subCategoryId: id, subCategoryName: name = '', translation }) => ({ id, name, translation }));
}
