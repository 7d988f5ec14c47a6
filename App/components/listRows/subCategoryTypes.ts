import type { Translation } from '@/services/records/options';
import type { Id } from '@/services/records/schema';

/** Sub-category in a list. `count` is set while browsing ads, `subcategoriesArray` while posting one. */
export type SubCategoryItem = {
  subCategoryId: Id;
  subCategoryName?: string;
  translation?: Translation;
  count?: number;
  /** Whether the sub-category has sub-categories of its own. */
  children?: boolean;
  subcategoriesArray?: readonly { id: Id; name?: string; translation?: Translation }[];
};

/**
 * Creates the press handler of a row. For a row inside an accordion, `id` and `title` contain the values of the parent
 * and of the row. For the row "All jobs", they are 0 and an empty string.
 */
export type CreatePressHandler = (
  id: Id | [parent: Id, child: Id],
  title: string | [parent: string, child: string],
  hasChildren: boolean | undefined,
) => (() => void) | undefined;
