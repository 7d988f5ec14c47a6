import type { AdUser } from '@/services/records/ads';
import type { Id } from '@/services/records/readers';
import type { SitePoster } from '@/services/records/siteAds';
import { isSameId } from './adLists';

interface Owned {
  user?: AdUser | SitePoster;
  /** Lists give the poster's name alone. */
  poster?: SitePoster | string;
}

/**
 * Whether an ad is this user's own. The newer back ends number users anew, so they are compared with `zelnext_user_id`;
 * `uid` is the user's number on the main site, which those back ends hand on as `drupalUid`.
 */
export function isOwnAd({ user = {}, poster }: Owned, me: { uid?: Id; zelnext_user_id?: Id } | null | undefined) {
  if (!me) return false;
  const { id, userId, drupalUid }: AdUser = user;
  const siteId = drupalUid ?? (typeof poster === 'object' ? poster.uid : undefined) ?? user.uid;
  return isSameId(siteId, me.uid) || isSameId(id, me.zelnext_user_id) || isSameId(userId, me.zelnext_user_id);
}
