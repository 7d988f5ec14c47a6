import { STATUS_ACTIONS_IDS } from '@/config/OwnerActionConstants';
import { NEXT_AD_STATUS } from '@/config/VehiclesConstants';
import type { Car } from './data/cars';
import type { Home } from './data/homes';
import { labels } from './data/labels';
import type { Offer } from './data/offers';
import { type AdListName, getCarOrPropertyActions, getOfferActions, siteOwnerActions } from './data/ownerActions';
import { canManageAdsOf, getSignUpDate, type Person } from './data/people';
import type { StoredSiteAd } from './data/siteAd';
import type { MarketData } from './market';
import type { ApiRequest } from './request';

/**
 * Functions that turn the stored data into the records that the back ends send, without internal fields and with those
 * that depend on the user.
 */

const { PUBLISHED, APPROVED, SOLD, REJECTED, NEED_CHANGES } = NEXT_AD_STATUS;
const { MARK_AS_SOLD } = STATUS_ACTIONS_IDS;

/** Returns the list of My Ads that contains the ads with this status. */
function getMyAdsList(status: string): AdListName {
  if (status === PUBLISHED || status === APPROVED) return 'active';
  if (status === SOLD || status === REJECTED) return 'archive';
  return 'draft';
}

/** Returns what the user can do with this ad: nothing, unless the ad is the user's own or an agent's in the agency. */
function getActions({ market, person }: ApiRequest, ad: Car | Home) {
  const isCar = 'milage' in ad;
  const owner = market.people.find(({ uid }) => uid === ad.ownerUid);
  const canManage = owner && (isCar ? person === owner : canManageAdsOf(person, owner));
  if (!canManage) return [];
  return getCarOrPropertyActions({
    listName: getMyAdsList(ad.status),
    isCar,
    isPromoted: ad.isFeatured || ad.isPromoted === true,
    // Every second ad is free to publish and promote, so that developers can try both ways. Of the demo account's
    // unpublished ads, the car is free, and the property, which needs changes, has to be paid.
    needsPayment: ad.adId % 2 === 0 || ad.status === NEED_CHANGES,
  });
}

const withSoldLabel = ({ labels: labelsBefore }: Car | StoredSiteAd, isSold: boolean) =>
  isSold ? [labels.sold, ...labelsBefore] : labelsBefore;

export function toCarDetails(request: ApiRequest, car: Car) {
  const { ownerUid: _owner, ...publicFields } = car;
  return {
    ...publicFields,
    labels: withSoldLabel(car, car.status === SOLD),
    isFavorite: request.isFavourite('vehicles', car.adId),
    actions: getActions(request, car),
  };
}

/** Lists include neither the long texts nor the user's favourites, which have a request of their own. */
export function toCarSummary(request: ApiRequest, car: Car) {
  const {
    description: _description,
    carFeatures: _features,
    isFavorite: _isFavorite,
    ...summary
  } = toCarDetails(request, car);
  return summary;
}

export function toPropertyDetails(request: ApiRequest, home: Home) {
  const { ownerUid: _owner, ...publicFields } = home;
  return { ...publicFields, actions: getActions(request, home) };
}

export function toPropertySummary(request: ApiRequest, home: Home) {
  const {
    description: _description,
    features: _features,
    nearByAmenities: _nearBy,
    ...summary
  } = toPropertyDetails(request, home);
  return summary;
}

export function toSiteAdSummary(request: ApiRequest, ad: StoredSiteAd) {
  const { internal, ...publicFields } = ad;
  const isOwn = request.person?.uid === ad.user_id;
  return {
    ...publicFields,
    labels: withSoldLabel(ad, internal.sold),
    ...(internal.listName === 'draft' ? { type: 'drafts' } : {}),
    favorite: request.isFavourite('site', ad.id),
    // Jobs and job seekers can't be marked as sold.
    actions: isOwn
      ? siteOwnerActions[internal.listName].filter(({ id }) => ad.type === 'classified' || id !== MARK_AS_SOLD)
      : [],
  };
}

export const toOfferRecord = (request: ApiRequest, offer: Offer) => ({
  ...offer,
  labels: [...(offer.isFeatured ? [labels.featured] : []), ...offer.labels],
  actions: request.person?.uid === offer.user.drupalUid ? getOfferActions(offer) : [],
});

export const toUserRecord = (market: MarketData, person: Person) => ({
  uid: person.uid,
  name: person.name,
  mail: person.mail,
  phone: person.phone,
  picture: person.picture,
  created: getSignUpDate(market, person),
  birthday: person.birthday,
  gender: person.gender,
  nationality_id: person.nationality?.id,
  nationality_name: person.nationality?.name,
  user_verified: person.verified ? ('Yes' as const) : ('No' as const),
  zelnext_user_id: person.zelNextId,
  roles: person.roles,
  subscription: person.hasRecruiterPlan ? 1 : 0,
  subscription_type: person.hasRecruiterPlan ? 'job' : '',
});
