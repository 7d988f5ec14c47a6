import { BACK_ENDS, type BackEnd } from '@/config/BackEnds';
import type { AdSectionKey } from '@/config/CommonEnums';
import type { ListedAd } from '@/services/records/adCards';
import type { Id } from '@/services/records/readers';

/** A user's ads by the back end that serves them; screens show the sections in the order of the keys. */
export type AdSections = { [Section in Exclude<AdSectionKey, 'Zellora Rewards'>]?: ListedAd[] };

/** The section that holds the ads of a back end; offers stand in lists of their own. */
export function sectionOf(backEnd: BackEnd): keyof AdSections | undefined {
  const { section } = BACK_ENDS[backEnd];
  return section === 'Zellora Rewards' ? undefined : section;
}

/** An id that is missing on either side matches nothing. */
export const isSameId = (one?: Id, other?: Id) => Boolean(one && other) && String(one) === String(other);

/** Two back ends may use the same id; leave out `backEnd` for a list with the ads of one only. */
export const isAd = (id: Id | undefined, backEnd?: BackEnd) => (ad: ListedAd) =>
  String('adId' in ad ? ad.adId : ad.id) === String(id) &&
  (backEnd === undefined || (ad.zelNextCategory ?? '') === backEnd);

export const siteAdsOf = (ads: readonly ListedAd[]) => ads.filter((ad) => 'id' in ad);

/** The numbers of those that come from a newer back end. */
export const adIdsOf = (ads: readonly ListedAd[]) => ads.flatMap((ad) => ('adId' in ad ? ad.adId : []));

/** Takes the first ad with the id out of the list, and says whether there was one. */
export function removeAd(ads: ListedAd[] = [], ...which: Parameters<typeof isAd>) {
  const place = ads.findIndex(isAd(...which));
  if (place < 0) return false;
  ads.splice(place, 1);
  return true;
}

/** Marks an ad in each of these lists that holds it. */
export function markIn(
  lists: readonly (readonly ListedAd[] | undefined)[],
  id: Id,
  favorite: boolean,
  backEnd: BackEnd,
) {
  for (const ads of lists) for (const ad of ads ?? []) if (isAd(id, backEnd)(ad)) markFavorite(ad, favorite);
}

/** Each back end has its own name for the mark. */
export function markFavorite(ad: ListedAd | undefined, favorite: boolean) {
  if (ad?.zelNextCategory) ad.isFavorite = favorite;
  else if (ad) ad.favorite = favorite;
}
