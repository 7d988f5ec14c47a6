import type { Offer } from '../data/offers';
import { isOnSale } from '../data/offers';
import type { RewardsAccount } from '../data/rewardsAccounts';
import { type Asked, Refusal } from '../request';

/** What the rewards service keeps of who asks. */
export function rewardsAccountOf({ market, signedIn }: Asked): RewardsAccount {
  const { accounts } = market.rewards;
  const account = accounts.get(signedIn.uid) ?? { points: 0, merchantPlans: [] };
  accounts.set(signedIn.uid, account);
  return account;
}

export const isOwn = ({ person }: Asked, { user }: Offer) => person?.uid === user.drupalUid;

/** An offer that customers see, or one's own. */
export function offerOf(asked: Asked, id: number): Offer {
  const offer = asked.market.offers.find(({ offerId }) => offerId === id);
  if (!offer || !(isOnSale(offer) || (isOwn(asked, offer) && !offer.deletedAt)))
    throw new Refusal(404, 'This offer has ended.');
  return offer;
}

export function ownOffer(asked: Asked, id: number): Offer {
  const offer = offerOf(asked, id);
  asked.signedIn;
  if (!isOwn(asked, offer)) throw new Refusal(403, 'This is not your offer.');
  return offer;
}
