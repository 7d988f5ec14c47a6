import { isActive, type StoredSiteAd } from '../data/siteAd';
import { type ApiRequest, HttpError } from '../request';

export const getActiveAds = (request: ApiRequest) => request.market.items.filter(isActive);

/** Throws a 404 error if there is no such ad, or if it is another user's draft. */
export function requireSiteAd(
  request: ApiRequest,
  idField: string,
  types: readonly StoredSiteAd['type'][],
): StoredSiteAd {
  const id = request.requireNumber(idField);
  const ad = request.market.items.find((candidate) => candidate.id === id && types.includes(candidate.type));
  if (!ad || (ad.internal.listName === 'draft' && ad.user_id !== request.person?.uid))
    throw new HttpError(404, 'This ad is no longer here.');
  return ad;
}
