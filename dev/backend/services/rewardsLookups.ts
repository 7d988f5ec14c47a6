import { isOnSale, type Offer } from '../data/offers';
import { makeRewardsAccount, type RewardsAccount } from '../data/rewardsAccounts';
import { type ApiRequest, HttpError } from '../request';

/** Creates an empty account if the user has none yet. */
export function getRewardsAccount(request: ApiRequest): RewardsAccount {
  const { uid, username } = request.requireSignedIn();
  const { start, rewards } = request.market;
  const account = rewards.accounts.get(uid) ?? makeRewardsAccount(start, username);
  rewards.accounts.set(uid, account);
  return account;
}

export const isOwnOffer = ({ person }: ApiRequest, { user }: Offer) => person?.uid === user.drupalUid;

/** Throws a 404 error unless the offer is on sale or belongs to the user. */
export function requireOffer(request: ApiRequest, id: number): Offer {
  const offer = request.market.offers.find(({ offerId }) => offerId === id);
  const isVisible = offer && (isOnSale(offer) || (isOwnOffer(request, offer) && !offer.deletedAt));
  if (!isVisible) throw new HttpError(404, 'This offer has ended.');
  return offer;
}

export function requireOwnOffer(request: ApiRequest, id: number): Offer {
  const offer = requireOffer(request, id);
  request.requireSignedIn();
  if (!isOwnOffer(request, offer)) throw new HttpError(403, 'This is not your offer.');
  return offer;
}
