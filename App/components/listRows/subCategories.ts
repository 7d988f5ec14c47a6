import type { Translation } from '@/services/records/options';
import type { Id } from '@/services/records/readers';

/** A sub-category as a list reads it; browsing knows counts, posting knows the level below. */
export type SubCategoryItem = {
  subCategoryId: Id;
  subCategoryName?: string;
  translation?: Translation;
  count?: number;
  /** It has sub-categories of its own. */
  children?: boolean;
  subcategoriesArray?: readonly { id: Id; name?: string; translation?: Translation }[];
};

/**
 * Makes the tap handler of a row while it is drawn; a screen builds it with `useThrottle`.
 * A row of the accordion hands over the ids and titles of both its levels, the row for the whole category 0 and "".
 */
export type NavigateFactory = (
  id: Id | [parent: Id, child: Id],
  title: string | [parent: string, child: string],
  hasChildren: boolean | undefined,
) => (() => void) | undefined;
