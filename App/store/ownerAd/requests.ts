import type { BackEnd } from '@/config/BackEnds';
import type { Id } from '@/services/records/schema';
import { OwnerAdActions } from './slice';

// These functions create owner actions from one object, because the action creators have many positional arguments.

export interface OwnerActionParams {
  itemId: Id;
  zelNextCategory: BackEnd;
  adUserId?: Id;
  userSubscriptionId?: Id;
  propertyTypeId?: Id;
}

export const createRefreshRequest = (
  ad: OwnerActionParams & { subscriptionTypeId?: Id },
  userId: Id = '',
  navigateToActive?: boolean,
) =>
  OwnerAdActions.refreshAd(
    ad.itemId,
    userId,
    ad.zelNextCategory,
    ad.adUserId,
    ad.userSubscriptionId,
    ad.subscriptionTypeId,
    navigateToActive,
    ad.propertyTypeId,
  );

export const createPublishRequest = ({ itemId, publish, ...ad }: OwnerActionParams & { publish: boolean }) =>
  OwnerAdActions.publishSubscriberAd(
    itemId,
    publish,
    ad.zelNextCategory,
    ad.adUserId,
    ad.userSubscriptionId,
    ad.propertyTypeId,
  );

export const createPromoteRequest = ({ itemId, promote, ...ad }: OwnerActionParams & { promote: boolean }) =>
  OwnerAdActions.promoteSubscriberAd(
    itemId,
    promote,
    ad.zelNextCategory,
    ad.adUserId,
    ad.userSubscriptionId,
    ad.propertyTypeId,
  );
