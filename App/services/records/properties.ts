import { adActionSchema, adLabelSchema, adOwnerSchema } from './ads';
import {
  array,
  arrayOrSingle,
  boolean,
  defaultToEmpty,
  type Infer,
  id,
  nullable,
  number,
  object,
  page,
  required,
  string,
  stringOrNumber,
} from './schema';
import { listMetaSchema } from './vehicles';

const idAndNameSchema = object({ id: number, name: string });
export type IdAndName = Infer<typeof idAndNameSchema>;

const locationFields = {
  area: idAndNameSchema,
  city: idAndNameSchema,
  country: idAndNameSchema,
  zone: object({ id, name: string }),
};

/** A property. The owner's preview has the location fields at the top level, other responses in `location`. */
export const propertyAdSchema = object({
  ...locationFields,
  adId: required(number),
  title: string,
  description: string,
  price: stringOrNumber,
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
  squareMeters: stringOrNumber,
  referenceNumber: string,
  rentalPeriod: idAndNameSchema,
  freeMonth: idAndNameSchema,
  deposit: idAndNameSchema,
  location: object({ ...locationFields, geo: object({ lat: stringOrNumber, lon: stringOrNumber }) }),
  latitude: stringOrNumber,
  longitude: stringOrNumber,
  street: stringOrNumber,
  building: stringOrNumber,
  approximateLocation: boolean,
  user: adOwnerSchema,
  companyUser: object({ id, agencyName: string, name: string }),
  companyUserId: id,
  contactEmail: string,
  contactMobile: string,
  contactWhatsapp: string,
  whatsAppBusiness: string,
  subscriptionTypeId: id,
  userSubscriptionId: id,
  publishedDate: string,
  modifiedDate: string,
  urls: arrayOrSingle(object({ urlAlias: string })),
  /** Favourites have a single object instead of a list. */
  images: arrayOrSingle(object({ id, uri: string })),
  image_count: number,
  styleGenerated: stringOrNumber,
  adPlaceImageUri: string,
  features: array(object({ id, name: string })),
  nearByAmenities: array(object({ type: string, displayName: string })),
  downPayment: idAndNameSchema,
  downpaymentValue: stringOrNumber,
  commission: idAndNameSchema,
  commissionValue: stringOrNumber,
  // If these are null, the details show an empty row; if they are missing, no row.
  hasKahramaa: nullable(boolean),
  hasInternet: nullable(boolean),
  readyToMove: boolean,
  isPublish: boolean,
  status: string,
  labels: array(adLabelSchema),
  actions: array(adActionSchema),
});
export type PropertyAd = Infer<typeof propertyAdSchema>;

export const propertyAdsSchema = page('ads', { ads: defaultToEmpty(array(propertyAdSchema)), meta: listMetaSchema });

const requiredIdAndNameSchema = object({ id: required(number), name: required(string) });
/**
 * Locations to choose from. Each one is an area with its `city` and `zones`, or a city with its `country` for
 * international properties.
 */
export const propertyLocationsSchema = array(
  object({
    id: required(number),
    name: required(string),
    city: requiredIdAndNameSchema,
    zones: array(object({ id: required(id) })),
    country: requiredIdAndNameSchema,
  }),
);
export type PropertyLocations = Infer<typeof propertyLocationsSchema>;

export const propertyAgentSchema = object({
  user_id: id,
  name: string,
  email: string,
  contact_mobile: string,
  contact_whatsapp: string,
});
export type PropertyAgent = Infer<typeof propertyAgentSchema>;

/** An agent's phone numbers after a profile update. */
export const agentContactSchema = object({ contactMobile_1: string, contactWhatsapp_1: string });

/**
 * Response that says whether the user may post a property, and for which company and agent. `userType` is one of
 * `PROPERTIES_USER_TYPE`.
 */
export const propertyPostingPermissionSchema = object({
  status_code: number,
  message: string,
  subscription: object({ companyUserId: id, subscriptionTypeId: id, userSubscriptionId: id }),
  userType: number,
  agent: object({ userId: id, agentName: string, agentEmail: string, contactMobile: string, contactWhatsapp: string }),
});
export type PropertyPostingPermission = Infer<typeof propertyPostingPermissionSchema>;
