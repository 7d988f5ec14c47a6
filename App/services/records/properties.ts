import { adAction, adLabel, adUser } from './ads';
import {
  flag,
  id,
  list,
  listOrOne,
  needed,
  number,
  orEmpty,
  orNull,
  page,
  type Read,
  record,
  text,
  value,
} from './readers';
import { meta } from './vehicles';

const named = record({ id: number, name: text });
export type Named = Read<typeof named>;

const where = { area: named, city: named, country: named, zone: record({ id, name: text }) };

/** A property; the owner's preview has its place at the top, where others have a `location`. */
export const propertyAd = record({
  ...where,
  adId: needed(number),
  title: text,
  description: text,
  price: value,
  priceFrequency: named,
  purpose: named,
  category: named,
  propertyType: named,
  realEstateType: named,
  furnishing: named,
  bedroom: named,
  bathroom: named,
  kitchen: named,
  parking: named,
  acType: named,
  gender: named,
  fittings: named,
  squareMeters: value,
  referenceNumber: text,
  rentalPeriod: named,
  freeMonth: named,
  deposit: named,
  location: record({ ...where, geo: record({ lat: value, lon: value }) }),
  latitude: value,
  longitude: value,
  street: value,
  building: value,
  approximateLocation: flag,
  user: adUser,
  companyUser: record({ id, agencyName: text, name: text }),
  companyUserId: id,
  contactEmail: text,
  contactMobile: text,
  contactWhatsapp: text,
  whatsAppBusiness: text,
  subscriptionTypeId: id,
  userSubscriptionId: id,
  publishedDate: text,
  modifiedDate: text,
  urls: listOrOne(record({ urlAlias: text })),
  /** One record, not a list, in favourites. */
  images: listOrOne(record({ id, uri: text })),
  image_count: number,
  styleGenerated: value,
  adPlaceImageUri: text,
  features: list(record({ id, name: text })),
  nearByAmenities: list(record({ type: text, displayName: text })),
  downPayment: named,
  downpaymentValue: value,
  commission: named,
  commissionValue: value,
  // Null is another answer than none.
  hasKahramaa: orNull(flag),
  hasInternet: orNull(flag),
  readyToMove: flag,
  isPublish: flag,
  status: text,
  labels: list(adLabel),
  actions: list(adAction),
});
export type PropertyAd = Read<typeof propertyAd>;

export const propertyAds = page('ads', { ads: orEmpty(list(propertyAd)), meta });

/** Local ads are placed in areas with zones, international ones in cities of a country. */
const place = record({ id: needed(number), name: needed(text) });
export const places = list(
  record({
    id: needed(number),
    name: needed(text),
    city: place,
    zones: list(record({ id: needed(id) })),
    country: place,
  }),
);
export type Places = Read<typeof places>;

/** One of a property company's agents. */
export const propertyAgent = record({
  user_id: id,
  name: text,
  email: text,
  contact_mobile: text,
  contact_whatsapp: text,
});
export type PropertyAgent = Read<typeof propertyAgent>;

/** The numbers that an agent's profile has from now on. */
export const agentContact = record({ contactMobile_1: text, contactWhatsapp_1: text });

/** Whether and as whom a user may post a property; `userType` is one of `PROPERTIES_USER_TYPE`. */
export const propertyPermission = record({
  status_code: number,
  message: text,
  subscription: record({ companyUserId: id, subscriptionTypeId: id, userSubscriptionId: id }),
  userType: number,
  agent: record({ userId: id, agentName: text, agentEmail: text, contactMobile: text, contactWhatsapp: text }),
});
export type PropertyPermission = Read<typeof propertyPermission>;
