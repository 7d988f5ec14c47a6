import { OFFER_STATUS } from '@rewards/config/RewardsConstants';
import { STATUS_ACTIONS_IDS } from '@/config/OwnerActionConstants';
import { NEXT_STATUS_ACTIONS_IDS } from '@/config/VehiclesConstants';
import type { OwnerActionRecord } from '@/services/records/ads';
import { toOption } from '../localization';
import type { Offer } from './offers';

/** `publish` and `promote` take effect at once. With `payToPublish` and `payToPromote`, the app sells packages. */
const actions = {
  edit: toOption([STATUS_ACTIONS_IDS.EDIT, 'Edit', 'تعديل']),
  refresh: toOption([STATUS_ACTIONS_IDS.REFRESH, 'Refresh', 'تحديث']),
  payToPromote: toOption([STATUS_ACTIONS_IDS.PROMOTE, 'Promote', 'ترويج']),
  sold: toOption([STATUS_ACTIONS_IDS.MARK_AS_SOLD, 'Mark as sold', 'تم البيع']),
  available: toOption([STATUS_ACTIONS_IDS.MARK_AS_AVAILABLE, 'Mark as available', 'متاح']),
  remove: toOption([STATUS_ACTIONS_IDS.REMOVE, 'Delete', 'حذف']),
  payToPublish: toOption([STATUS_ACTIONS_IDS.PUBLISH, 'Publish', 'نشر']),
  publish: toOption([NEXT_STATUS_ACTIONS_IDS.PUBLISH, 'Publish', 'نشر']),
  unpublish: toOption([NEXT_STATUS_ACTIONS_IDS.UNPUBLISH, 'Unpublish', 'إلغاء النشر']),
  promote: toOption([NEXT_STATUS_ACTIONS_IDS.PROMOTE, 'Promote', 'ترويج']),
  unpromote: toOption([NEXT_STATUS_ACTIONS_IDS.UNPROMOTE, 'Stop promoting', 'إيقاف الترويج']),
};

export type AdListName = 'active' | 'draft' | 'archive';

/** What owners can do with an ad of the main site, by the list in "My ads" that it is in. */
export const siteOwnerActions: Record<AdListName, OwnerActionRecord[]> = {
  active: [actions.edit, actions.refresh, actions.payToPromote, actions.sold, actions.remove],
  draft: [actions.edit, actions.payToPublish, actions.remove],
  archive: [actions.available, actions.remove],
};

interface OwnedAd {
  listName: AdListName;
  /** Only cars can be marked as sold, properties can't. */
  isCar: boolean;
  isPromoted: boolean;
  /** Whether publishing and promoting this ad costs money. */
  needsPayment: boolean;
}

export function getCarOrPropertyActions({ listName, isCar, isPromoted, needsPayment }: OwnedAd): OwnerActionRecord[] {
  if (listName === 'draft')
    return [actions.edit, needsPayment ? actions.payToPublish : actions.publish, actions.remove];
  if (listName === 'archive') return [...(isCar ? [actions.available] : []), actions.remove];
  const promote = needsPayment ? actions.payToPromote : actions.promote;
  return [
    actions.edit,
    actions.refresh,
    isPromoted ? actions.unpromote : promote,
    actions.unpublish,
    ...(isCar ? [actions.sold] : []),
    actions.remove,
  ];
}

export function getOfferActions({ status, isFeatured }: Pick<Offer, 'status' | 'isFeatured'>): OwnerActionRecord[] {
  if (status === OFFER_STATUS.EXPIRED) return [actions.edit, actions.remove];
  if (status !== OFFER_STATUS.PUBLISHED) return [actions.edit, actions.publish, actions.remove];
  return [actions.edit, isFeatured ? actions.unpromote : actions.promote, actions.unpublish, actions.remove];
}
