import { OFFER_STATUS, REDEEM_OFFER_STATUS, RedemptionType } from '../config/RewardsConstants';
import type { RedemptionHistoryRecord } from '../store/records';

/** Whether an offer can be claimed again: "possible" (now), "waiting" (not yet) or "expired" (never). */
export function getRepeatClaimStatus({ offer = {}, status, giftOffer, canClaim, claimsLeft }: RedemptionHistoryRecord) {
  const isUnlimited = offer.redemptionType === RedemptionType.UNLIMITED;
  const isUnpublished = offer.status === OFFER_STATUS.UNPUBLISHED;
  const isGone = offer.isExpired === true || !!offer.deletedAt || isUnpublished || (claimsLeft === 0 && !isUnlimited);
  const hasMore = isUnlimited ? claimsLeft === 0 : Number(claimsLeft) > 0;
  const isPending = !giftOffer && status === REDEEM_OFFER_STATUS.PENDING && hasMore && !isUnpublished;
  if (isPending || canClaim !== true) return 'waiting';
  return isGone ? 'expired' : 'possible';
}
