import { BACK_ENDS, type BackEndId } from '@/config/BackEnds';
import type { AdSectionKey } from '@/config/CommonEnums';
import type { ListedAd } from '@/services/records/adCards';
import type { Id } from '@/services/records/schema';

/** The `page` of a request for a list: the first page, or the one after the last page in the store. */
export const FIRST_PAGE = 0;
export const NEXT_PAGE = 1;
export type RequestedPage = typeof FIRST_PAGE | typeof NEXT_PAGE;

/** Rewards offers have list screens and requests of their own, so the store has no list for their section. */
export type AdListSection = Exclude<AdSectionKey, 'Zellora Rewards'>;
export type AdsBySection = { [Section in AdListSection]?: ListedAd[] };

/** Returns the section in which lists show the ads of a back end; undefined for rewards offers. */
export function getAdListSection(backEnd: BackEndId): AdListSection | undefined {
  const { section } = BACK_ENDS[backEnd];
  return section === 'Zellora Rewards' ? undefined : section;
}

/** Compares ids as text, because some back ends send numbers and others strings. A missing id never matches. */
export const isSameId = (first?: Id, second?: Id) => Boolean(first && second) && String(first) === String(second);

/** Ads of the main site have an `id`, all others an `adId`. */
export const getAdId = (ad: ListedAd) => ('adId' in ad ? ad.adId : ad.id);

/**
 * Creates a predicate that finds an ad by its id. Ids are only unique within a back end, so pass `backEndId` if the
 * list may contain ads of several.
 */
export function createAdMatcher(id: Id | undefined, backEndId?: BackEndId) {
  return (ad: ListedAd) => {
    if (backEndId !== undefined && (ad.zelNextCategory ?? '') !== backEndId) return false;
    return String(getAdId(ad)) === String(id);
  };
}

export const filterMainSiteAds = (ads: readonly ListedAd[]) => ads.filter((ad) => 'id' in ad);

/** Returns the ids of cars and properties. Ads of the main site are skipped. */
export const getZelNextAdIds = (ads: readonly ListedAd[]) => ads.filter((ad) => 'adId' in ad).map(({ adId }) => adId);

/** Removes an ad from the list itself. Returns whether the list contained it. */
export function removeAdById(ads: ListedAd[] = [], id?: Id, backEndId?: BackEndId) {
  const index = ads.findIndex(createAdMatcher(id, backEndId));
  if (index < 0) return false;
  ads.splice(index, 1);
  return true;
}

export function setFavoriteInLists(
  lists: readonly (readonly ListedAd[] | undefined)[],
  id: Id,
  favorite: boolean,
  backEndId: BackEndId,
) {
  const isUpdatedAd = createAdMatcher(id, backEndId);
  for (const ads of lists) for (const ad of ads ?? []) if (isUpdatedAd(ad)) setFavorite(ad, favorite);
}

/** Ads of the main site have the flag `favorite`, all others `isFavorite`. */
export function setFavorite(ad: ListedAd | undefined, favorite: boolean) {
  if (ad?.zelNextCategory) ad.isFavorite = favorite;
  else if (ad) ad.favorite = favorite;
}
