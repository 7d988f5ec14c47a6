import type { AdOwner } from '@/services/records/ads';
import type { MainSiteAdOwner } from '@/services/records/mainSiteAds';
import type { Id } from '@/services/records/schema';
import { isSameId } from './adLists';

interface AdWithOwner {
  user?: AdOwner | MainSiteAdOwner;
  /** In ad lists, `poster` is only the seller's name. */
  poster?: MainSiteAdOwner | string;
}

/**
 * Whether an ad belongs to the signed-in user. Each user has two ids: `uid` on the main site, and `zelnext_user_id` on
 * the newer back ends. Some ads only contain one of them.
 */
export function isOwnAd(
  { user: owner = {}, poster }: AdWithOwner,
  currentUser: { uid?: Id; zelnext_user_id?: Id } | null | undefined,
) {
  if (!currentUser) return false;
  const posterId = typeof poster === 'object' ? poster.uid : undefined;
  const { drupalUid, id: carOwnerId, userId: propertyOwnerId }: AdOwner = owner;
  const isSameMainSiteUser = isSameId(drupalUid ?? posterId ?? owner.uid, currentUser.uid);
  const isSameZelNextUser = [carOwnerId, propertyOwnerId].some((id) => isSameId(id, currentUser.zelnext_user_id));
  return isSameMainSiteUser || isSameZelNextUser;
}
