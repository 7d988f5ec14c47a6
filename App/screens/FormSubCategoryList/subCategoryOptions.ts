import { CATEGORIES_IDS } from '@/config/CategoryConstants';
import { isShowroomCategory } from '@/config/FilterConstants';
import type { FilterOption, Translation } from '@/services/records/options';
import type { Id } from '@/services/records/schema';

type Level = readonly { subCategoryId: Id; subCategoryName?: string; translation?: Translation }[];

export function toSubCategoryOptions(level: Level, categoryId: Id, parent?: Id): FilterOption[] {
  // Leave out the parent, which some levels contain as an option. Properties are an exception: their property types are
  // numbered from 1, so an option may have the same id as its parent.
  const isParent = (id: Id) =>
    Number(categoryId) !== CATEGORIES_IDS.Properties &&
    [categoryId, parent].some((parentId) => String(parentId) === String(id));
  return level
    .filter(({ subCategoryId: id }) => !isParent(id) && !isShowroomCategory(id))
    .map(({ subCategoryId: id, subCategoryName: name = '', translation }) => ({ id, name, translation }));
}
