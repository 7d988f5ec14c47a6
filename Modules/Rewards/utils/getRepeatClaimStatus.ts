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
  if (canClaim !== true) return 'unavailable';

  const isUnlimited = offer.redemptionType === RedemptionType.UNLIMITED;
  const isUsedUp = !isUnlimited && claimsLeft === 0;
  if (isUsedUp || offer.status === OFFER_STATUS.UNPUBLISHED) return 'expired';

  // An unlimited offer has no number of claims to count down, so the server sends 0.
  const hasClaimsLeft = isUnlimited ? claimsLeft === 0 : Number(claimsLeft) > 0;
  // A gift is redeemed by its recipient, so the customer doesn't have to wait for it.
  const isPending = status === REDEEM_OFFER_STATUS.PENDING && !giftOffer;
  if (isPending && hasClaimsLeft) return 'unavailable';

  return offer.isExpired || offer.deletedAt ? 'expired' : 'possible';
}
