import type { Translation } from '@/services/records/options';
import type { Id } from '@/services/records/schema';

/**
 * Sub-category in a list. `count` is only set in lists for browsing ads, `subcategoriesArray` only in the form for a
 * new ad.
 */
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
 * Creates the press handler of a row. `id` and `title` are those of its sub-category. For a row inside an accordion,
 * they are pairs: first the value of the parent, then its own. The row "All jobs" passes 0 and an empty string.
 */
export type PressHandlerFactory = (
  id: Id | [parent: Id, child: Id],
  title: string | [parent: string, child: string],
  hasChildren: boolean | undefined,
) => (() => void) | undefined;
