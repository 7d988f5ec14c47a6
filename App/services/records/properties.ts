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

const idAndNameSchema = record({ id: number, name: text });
export type Named = Read<typeof idAndNameSchema>;

const locationFields = {
  area: idAndNameSchema,
  city: idAndNameSchema,
  country: idAndNameSchema,
  zone: record({ id, name: text }),
};

/** A property. The owner's preview has the location fields at the top level, other responses in `location`. */
export const propertyAd = record({
  ...locationFields,
  adId: needed(number),
  title: text,
  description: text,
  price: value,
  priceFrequency: idAndNameSchema,
  purpose: idAndNameSchema,
  category: idAndNameSchema,
  propertyType: idAndNameSchema,
  realEstateType: idAndNameSchema,
  furnishing: idAndNameSchema,
  bedroom: idAndNameSchema,
  bathroom: idAndNameSchema,
  kitchen: idAndNameSchema,
  parking: idAndNameSchema,
  acType: idAndNameSchema,
  gender: idAndNameSchema,
  fittings: idAndNameSchema,
  squareMeters: value,
  referenceNumber: text,
  rentalPeriod: idAndNameSchema,
  freeMonth: idAndNameSchema,
  deposit: idAndNameSchema,
  location: record({ ...locationFields, geo: record({ lat: value, lon: value }) }),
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
  /** Favourites have a single object instead of a list. */
  images: listOrOne(record({ id, uri: text })),
  image_count: number,
  styleGenerated: value,
  adPlaceImageUri: text,
  features: list(record({ id, name: text })),
  nearByAmenities: list(record({ type: text, displayName: text })),
  downPayment: idAndNameSchema,
  downpaymentValue: value,
  commission: idAndNameSchema,
  commissionValue: value,
  // If these are null, the details show an empty row; if they are missing, no row.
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

/** Local properties have an area with zones, international ones a city and country. */
const locationNameSchema = record({ id: needed(number), name: needed(text) });
export const places = list(
  record({
    id: needed(number),
    name: needed(text),
    city: locationNameSchema,
    zones: list(record({ id: needed(id) })),
    country: locationNameSchema,
  }),
);
export type Places = Read<typeof places>;

export const propertyAgent = record({
  user_id: id,
  name: text,
  email: text,
  contact_mobile: text,
  contact_whatsapp: text,
});
export type PropertyAgent = Read<typeof propertyAgent>;

/** An agent's phone numbers after a profile update. */
export const agentContact = record({ contactMobile_1: text, contactWhatsapp_1: text });

/**
 * Response that says whether the user may post a property, and for which company and agent. `userType` is one of
 * `PROPERTIES_USER_TYPE`.
 */
export const propertyPermission = record({
  status_code: number,
  message: text,
  subscription: record({ companyUserId: id, subscriptionTypeId: id, userSubscriptionId: id }),
  userType: number,
  agent: record({ userId: id, agentName: text, agentEmail: text, contactMobile: text, contactWhatsapp: text }),
});
export type PropertyPermission = Read<typeof propertyPermission>;
