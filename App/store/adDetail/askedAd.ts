import { type BackEnd, backEndOfCategory, isBackEnd } from '@/config/BackEnds';
import type { Id } from '@/services/records/readers';
import { openedAdKey } from './slice';

export interface AskedAd {
  id: Id;
  categoryId?: Id;
  zelNextCategory?: BackEnd;
  isDraft?: boolean;
}

/**
 * Returns the id, back end and draft flag that identify an ad in the store. If a link leaves out the back end, it is
 * derived from the category.
 */
export function askedAd({ id, categoryId, zelNextCategory, isDraft = false }: AskedAd) {
  const backEnd = zelNextCategory || backEndOfCategory(categoryId);
  return [id, backEnd, isDraft && !backEnd] as const;
}

/** The store key of the ad that a detail screen shows, from its route parameters. */
export const keyOfPage = ({ id, categoryId, zelNextCategory, isDraft }: Record<string, unknown>) =>
  openedAdKey(
    ...askedAd({
      id: String(id),
      categoryId: Number(categoryId),
      zelNextCategory: isBackEnd(zelNextCategory) ? zelNextCategory : '',
      isDraft: isDraft === true,
    }),
  );
