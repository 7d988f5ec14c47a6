import { CATEGORIES_IDS } from '@/config/CategoryConstants';
import { SHOWROOM_SUB_IDS } from '@/config/FilterConstants';
import type { FilterOption, Translation } from '@/services/records/options';
import type { Id } from '@/services/records/schema';

type Level = readonly { subCategoryId: Id; subCategoryName?: string; translation?: Translation }[];

export const isShowroomSubCategory = (id?: Id) => SHOWROOM_SUB_IDS.includes(Number(id));

export function toSubCategoryOptions(level: Level, categoryId: Id, parent?: Id): FilterOption[] {
  // A level may contain its own parent, which is left out. In Properties the same id can mean something else, because
  // the ids of property types start again at 1.
  const isParent = (id: Id) =>
    Number(categoryId) !== CATEGORIES_IDS.Properties &&
    [categoryId, parent].some((parentId) => String(parentId) === String(id));
  return level
    .filter(({ subCategoryId: id }) => !isParent(id) && !isShowroomSubCategory(id))
    .map(({ subCategoryId: id, subCategoryName: name = '', translation }) => ({ id, name, translation }));
}
