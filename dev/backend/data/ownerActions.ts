import { OFFER_STATUS } from '@rewards/config/RewardsConstants';
import { STATUS_ACTIONS_IDS } from '@/config/OwnerActionConstants';
import { NEXT_STATUS_ACTIONS_IDS } from '@/config/VehiclesConstants';
import type { OwnerActionRecord } from '@/services/records/ads';
import { toOption } from '../localization';
import type { Offer } from './offers';

const actions = {
  edit: toOption([STATUS_ACTIONS_IDS.EDIT, 'Edit', 'تعديل']),
  refresh: toOption([STATUS_ACTIONS_IDS.REFRESH, 'Refresh', 'تحديث']),
  promote: toOption([STATUS_ACTIONS_IDS.PROMOTE, 'Promote', 'ترويج']),
  sold: toOption([STATUS_ACTIONS_IDS.MARK_AS_SOLD, 'Mark as sold', 'تم البيع']),
  available: toOption([STATUS_ACTIONS_IDS.MARK_AS_AVAILABLE, 'Mark as available', 'متاح']),
  remove: toOption([STATUS_ACTIONS_IDS.REMOVE, 'Delete', 'حذف']),
  publish: toOption([STATUS_ACTIONS_IDS.PUBLISH, 'Publish', 'نشر']),
  publishNext: toOption([NEXT_STATUS_ACTIONS_IDS.PUBLISH, 'Publish', 'نشر']),
  unpublishNext: toOption([NEXT_STATUS_ACTIONS_IDS.UNPUBLISH, 'Unpublish', 'إلغاء النشر']),
  promoteNext: toOption([NEXT_STATUS_ACTIONS_IDS.PROMOTE, 'Promote', 'ترويج']),
  unpromoteNext: toOption([NEXT_STATUS_ACTIONS_IDS.UNPROMOTE, 'Stop promoting', 'إيقاف الترويج']),
};

export type AdListName = 'active' | 'draft' | 'archive';

/** What owners can do with an ad of the main site, by the list in "My ads" that it is in. */
export const siteOwnerActions: Record<AdListName, OwnerActionRecord[]> = {
  active: [actions.edit, actions.refresh, actions.promote, actions.sold, actions.remove],
  draft: [actions.edit, actions.publish, actions.remove],
  archive: [actions.available, actions.remove],
};

interface OwnedAd {
  listName: AdListName;
  /** Only cars can be marked as sold, properties can't. */
  isCar: boolean;
  isPromoted: boolean;
  /** Publishing and promoting this ad costs money. */
  isPaid: boolean;
}

export function getCarOrPropertyActions({ listName, isCar, isPromoted, isPaid }: OwnedAd): OwnerActionRecord[] {
  if (listName === 'draft') return [actions.edit, isPaid ? actions.publish : actions.publishNext, actions.remove];
  if (listName === 'archive') return [...(isCar ? [actions.available] : []), actions.remove];
  const promotion = isPromoted ? actions.unpromoteNext : isPaid ? actions.promote : actions.promoteNext;
  return [
    actions.edit,
    actions.refresh,
    promotion,
    actions.unpublishNext,
    ...(isCar ? [actions.sold] : []),
    actions.remove,
  ];
}

export function getOfferActions({ status, isFeatured }: Pick<Offer, 'status' | 'isFeatured'>): OwnerActionRecord[] {
  if (status === OFFER_STATUS.EXPIRED) return [actions.edit, actions.remove];
  if (status !== OFFER_STATUS.PUBLISHED) return [actions.edit, actions.publishNext, actions.remove];
  return [
    actions.edit,
    isFeatured ? actions.unpromoteNext : actions.promoteNext,
    actions.unpublishNext,
    actions.remove,
  ];
}
