import { type BackEnd, backEndOfCategory, isBackEnd } from '@/config/BackEnds';
import type { Id } from '@/services/records/readers';
import { openedAdKey } from './slice';

/** What the route of an ad's page says of the ad. */
export interface AskedAd {
  id: Id;
  categoryId?: Id;
  zelNextCategory?: BackEnd;
  isDraft?: boolean;
}

/** The id, back end and draft mark by which the store finds an ad. A link may leave out the back end. */
export function askedAd({ id, categoryId, zelNextCategory, isDraft = false }: AskedAd) {
  const backEnd = zelNextCategory || backEndOfCategory(categoryId);
  return [id, backEnd, isDraft && !backEnd] as const;
}

/** Its key in the store, from the parameters of any open page. */
export const keyOfPage = ({ id, categoryId, zelNextCategory, isDraft }: Record<string, unknown>) =>
  openedAdKey(
    ...askedAd({
      id: String(id),
      categoryId: Number(categoryId),
      zelNextCategory: isBackEnd(zelNextCategory) ? zelNextCategory : '',
      isDraft: isDraft === true,
    }),
  );
