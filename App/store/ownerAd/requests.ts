import type { BackEnd } from '@/config/BackEnds';
import type { Id } from '@/services/records/readers';
import { OwnerAdActions } from './slice';

// These functions take the ad as one object, because the action creators have many positional arguments.

export interface OwnAd {
  itemId: Id;
  zelNextCategory: BackEnd;
  adUserId?: Id;
  userSubscriptionId?: Id;
  propertyTypeId?: Id;
}

export const refreshRequest = (ad: OwnAd & { subscriptionTypeId?: Id }, userId: Id = '', navigateToActive?: boolean) =>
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

export const publishRequest = ({ itemId, publish, ...ad }: OwnAd & { publish: boolean }) =>
  OwnerAdActions.publishSubscriberAd(
    itemId,
    publish,
    ad.zelNextCategory,
    ad.adUserId,
    ad.userSubscriptionId,
    ad.propertyTypeId,
  );

export const promoteRequest = ({ itemId, promote, ...ad }: OwnAd & { promote: boolean }) =>
  OwnerAdActions.promoteSubscriberAd(
    itemId,
    promote,
    ad.zelNextCategory,
    ad.adUserId,
    ad.userSubscriptionId,
    ad.propertyTypeId,
  );
