import { type BackEndId, getBackEndOfCategory, toBackEndId } from '@/config/BackEnds';
import type { Id } from '@/services/records/schema';
import { createAdKey } from './slice';

export interface AdRouteParams {
  id: Id;
  categoryId?: Id;
  zelNextCategory?: BackEndId;
  isDraft?: boolean;
}

/** Returns the arguments of `createAdKey`. If a link leaves out the back end, it is derived from the category. */
export function getAdIdentity({ id, categoryId, zelNextCategory, isDraft = false }: AdRouteParams) {
  const backEnd = toBackEndId(zelNextCategory) || getBackEndOfCategory(categoryId);
  const isMainSiteDraft = isDraft && !backEnd;
  return [id, backEnd, isMainSiteDraft] as const;
}

export function getAdKeyFromRoute({ id, categoryId, zelNextCategory, isDraft }: Record<string, unknown>) {
  const params = {
    id: String(id),
    categoryId: Number(categoryId),
    zelNextCategory: toBackEndId(zelNextCategory),
    isDraft: isDraft === true,
  };
  return createAdKey(...getAdIdentity(params));
}
