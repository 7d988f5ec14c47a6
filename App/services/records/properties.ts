import { adLabelSchema, adOwnerSchema, ownerActionSchema } from './ads';
import {
  array,
  arrayOrSingle,
  boolean,
  date,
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

/** Fields that the response has in common with `PropertyDetail`, the record that the app converts it to. */
export const unconvertedPropertyFields = {
  user: adOwnerSchema,
  companyUserId: id,
  contactMobile: string,
  contactWhatsapp: string,
  subscriptionTypeId: id,
  userSubscriptionId: id,
  publishedDate: date,
  urls: arrayOrSingle(object({ urlAlias: string })),
};

/** A property. Get its address with `getPropertyLocation`, because the address fields are nested in some responses. */
export const propertyAdSchema = object({
  ...unconvertedPropertyFields,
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
  companyUser: object({ id, agencyName: string, name: string }),
  contactEmail: string,
  whatsAppBusiness: string,
  modifiedDate: date,
  /** The response for favourite properties has one picture instead of a list. */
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
  // The detail screen shows an empty row if one of these fields is null, and no row if the field is missing.
  hasKahramaa: nullable(boolean),
  hasInternet: nullable(boolean),
  readyToMove: boolean,
  isPublish: boolean,
  status: string,
  labels: array(adLabelSchema),
  actions: array(ownerActionSchema),
});
export type PropertyAd = Infer<typeof propertyAdSchema>;

export const propertyAdsSchema = page('ads', { ads: defaultToEmpty(array(propertyAdSchema)), meta: listMetaSchema });

const requiredIdAndNameSchema = object({ id: required(number), name: required(string) });
/**
 * Locations to choose from. For a property in the home country, a location is an area with its `city` and `zones`. For
 * an international property, it is a city with its `country`.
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

export const agentContactSchema = object({ contactMobile_1: string, contactWhatsapp_1: string });

export const propertyPostingPermissionSchema = object({
  status_code: number,
  message: string,
  subscription: object({ companyUserId: id, subscriptionTypeId: id, userSubscriptionId: id }),
  /** One of `PROPERTIES_USER_TYPE`. */
  userType: number,
  agent: object({ userId: id, agentName: string, agentEmail: string, contactMobile: string, contactWhatsapp: string }),
});
export type PropertyPostingPermission = Infer<typeof propertyPostingPermissionSchema>;
