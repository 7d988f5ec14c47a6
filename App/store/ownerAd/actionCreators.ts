import type { BackEndId } from '@/config/BackEnds';
import type { Id } from '@/services/records/schema';
import { OwnerAdActions } from './slice';

// The action creators in `OwnerAdActions` have many positional arguments. These functions take a single object instead.

export interface OwnerActionTarget {
  itemId: Id;
  zelNextCategory: BackEndId;
  adUserId?: Id;
  userSubscriptionId?: Id;
  propertyTypeId?: Id;
}

export function createRefreshAdAction(
  ad: OwnerActionTarget & {
    subscriptionTypeId?: Id;
    /** Only needed for ads of the main site. */
    userId?: Id;
    /** Whether to open the active ads afterwards, even if the request fails. */
    navigateToActive?: boolean;
  },
) {
  return OwnerAdActions.refreshAd(
    ad.itemId,
    ad.userId ?? '',
    ad.zelNextCategory,
    ad.adUserId,
    ad.userSubscriptionId,
    ad.subscriptionTypeId,
    ad.navigateToActive,
    ad.propertyTypeId,
  );
}

export function createPublishAdAction({ itemId, publish, ...ad }: OwnerActionTarget & { publish: boolean }) {
  return OwnerAdActions.publishSubscriberAd(
    itemId,
    publish,
    ad.zelNextCategory,
    ad.adUserId,
    ad.userSubscriptionId,
    ad.propertyTypeId,
  );
}

export function createPromoteAdAction({ itemId, promote, ...ad }: OwnerActionTarget & { promote: boolean }) {
  return OwnerAdActions.promoteSubscriberAd(
    itemId,
    promote,
    ad.zelNextCategory,
    ad.adUserId,
    ad.userSubscriptionId,
    ad.propertyTypeId,
  );
}
