import { OFFER_STATUS, REDEEM_OFFER_STATUS, RedemptionType } from '../config/RewardsConstants';
import type { RedemptionHistoryRecord } from '../store/records';

/**
 * Returns whether the customer can claim an offer again:
 * - "possible": yes.
 * - "unavailable": no, because the merchant hasn't confirmed this claim yet, or the server refuses another one. The
 *   server doesn't say why, so this can also be an expired offer.
 * - "expired": never again, because the offer has ended or all its claims are used up.
 */
export function getRepeatClaimStatus({ offer = {}, status, giftOffer, canClaim, claimsLeft }: RedemptionHistoryRecord) {
  if (!canClaim) return 'unavailable';
  if (offer.status === OFFER_STATUS.UNPUBLISHED) return 'expired';

  // For an unlimited offer, the server also sends 0, so the number means nothing.
  const isLimited = offer.redemptionType !== RedemptionType.UNLIMITED;
  if (isLimited && claimsLeft === 0) return 'expired';

  // A gift is redeemed by its recipient, so the customer doesn't have to wait for it.
  const isWaiting = status === REDEEM_OFFER_STATUS.PENDING && !giftOffer;
  if (isWaiting) return 'unavailable';

  return offer.isExpired || offer.deletedAt ? 'expired' : 'possible';
}
