import { OFFER_STATUS } from '@rewards/config/RewardsConstants';
import { STATUS_ACTIONS_IDS } from '@/config/OwnerActionConstants';
import { NEXT_STATUS_ACTIONS_IDS } from '@/config/VehiclesConstants';
import type { AdAction } from '@/services/records/ads';
import { option } from '../words';
import type { Offer } from './offers';

const names = {
  edit: option([STATUS_ACTIONS_IDS.EDIT, 'Edit', 'تعديل']),
  refresh: option([STATUS_ACTIONS_IDS.REFRESH, 'Refresh', 'تحديث']),
  promote: option([STATUS_ACTIONS_IDS.PROMOTE, 'Promote', 'ترويج']),
  sold: option([STATUS_ACTIONS_IDS.MARK_AS_SOLD, 'Mark as sold', 'تم البيع']),
  available: option([STATUS_ACTIONS_IDS.MARK_AS_AVAILABLE, 'Mark as available', 'متاح']),
  remove: option([STATUS_ACTIONS_IDS.REMOVE, 'Delete', 'حذف']),
  publish: option([STATUS_ACTIONS_IDS.PUBLISH, 'Publish', 'نشر']),
  publishNext: option([NEXT_STATUS_ACTIONS_IDS.PUBLISH, 'Publish', 'نشر']),
  unpublishNext: option([NEXT_STATUS_ACTIONS_IDS.UNPUBLISH, 'Unpublish', 'إلغاء النشر']),
  promoteNext: option([NEXT_STATUS_ACTIONS_IDS.PROMOTE, 'Promote', 'ترويج']),
  unpromoteNext: option([NEXT_STATUS_ACTIONS_IDS.UNPROMOTE, 'Stop promoting', 'إيقاف الترويج']),
};

export type Shelf = 'active' | 'draft' | 'archive';

/** What owners may do with an ad of theirs, by the list that it stands on. */
export const siteActions: Record<Shelf, AdAction[]> = {
  active: [names.edit, names.refresh, names.promote, names.sold, names.remove],
  draft: [names.edit, names.publish, names.remove],
  archive: [names.available, names.remove],
};

interface NewerAd {
  shelf: Shelf;
  /** Nobody marks a property as sold. */
  isCar: boolean;
  isPromoted: boolean;
  /** Publishing and promoting cost money, where no subscription pays for them. */
  isPaid: boolean;
}

/** The same on the vehicles and properties back ends. */
export function newerActions({ shelf, isCar, isPromoted, isPaid }: NewerAd): AdAction[] {
  if (shelf === 'draft') return [names.edit, isPaid ? names.publish : names.publishNext, names.remove];
  if (shelf === 'archive') return [...(isCar ? [names.available] : []), names.remove];
  const promotion = isPromoted ? names.unpromoteNext : isPaid ? names.promote : names.promoteNext;
  return [names.edit, names.refresh, promotion, names.unpublishNext, ...(isCar ? [names.sold] : []), names.remove];
}

export function offerActions({ status, isFeatured }: Pick<Offer, 'status' | 'isFeatured'>): AdAction[] {
  if (status === OFFER_STATUS.EXPIRED) return [names.edit, names.remove];
  if (status !== OFFER_STATUS.PUBLISHED) return [names.edit, names.publishNext, names.remove];
  return [names.edit, isFeatured ? names.unpromoteNext : names.promoteNext, names.unpublishNext, names.remove];
}
