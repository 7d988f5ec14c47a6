import { listedAdSchema } from './adCards';
import { adLabelSchema, chooseByBackEnd, ownerActionSchema } from './ads';
import { detailRowSchema, mainSiteAdFields } from './mainSiteAds';
import { offerSchemaFields } from './offers';
import { unconvertedPropertyFields } from './properties';
import {
  array,
  boolean,
  type Infer,
  id,
  number,
  object,
  oneOf,
  required,
  string,
  stringOrNumber,
  union,
} from './schema';
import { unconvertedVehicleFields } from './vehicles';

const featureRowSchema = object({ id: stringOrNumber, label: string, field: string, value: stringOrNumber });
export type FeatureRow = Infer<typeof featureRowSchema>;

const amenityGroupSchema = object({ amenityType: required(string), amenityNames: required(array(string)) });
export type AmenityGroup = Infer<typeof amenityGroupSchema>;

/** The fields that ads of all back ends can have. */
const commonFields = {
  /** Only unique within one back end. */
  id,
  adId: number,
  offerId: number,
  draft_id: id,
  type: string,
  title: string,
  customTitle: string,
  price: stringOrNumber,
  price_measure: string,
  price_visibility: string,
  category_id: number,
  category: string,
  subcategory_id: union(number, array(number)),
  subcategory: union(string, array(string)),
  url: string,
  labels: array(adLabelSchema),
  actions: array(ownerActionSchema),
  details: array(detailRowSchema),
  featureArray: array(featureRowSchema),
  relatedAds: array(listedAdSchema),
  /** Set when the user changes the favourite status. Takes precedence over `isFavorite` from the response. */
  favorite: boolean,
  isFavorite: boolean,
  map_location: string,
};

const mainSiteAdDetailSchema = object({ ...commonFields, ...mainSiteAdFields });
export interface MainSiteAdDetail extends Infer<typeof mainSiteAdDetailSchema> {
  zelNextCategory?: undefined;
}

/** `id` is empty for a picture without one. */
const picturesSchema = array(object({ id: string, url: required(string), weight: string }));
const carAndPropertyFields = {
  ...commonFields,
  isZelNext: required<true>((input) => (input === true ? input : undefined)),
  images: picturesSchema,
  originalImages: picturesSchema,
};

const vehicleDetailSchema = object({
  ...carAndPropertyFields,
  ...unconvertedVehicleFields,
  zelNextCategory: required(oneOf('vehicles')),
});
export type VehicleDetail = Infer<typeof vehicleDetailSchema>;

const propertyDetailSchema = object({
  ...carAndPropertyFields,
  ...unconvertedPropertyFields,
  zelNextCategory: required(oneOf('properties')),
  propertyCategoryId: number,
  propertyTypeId: number,
  body: string,
  location: string,
  country: string,
  city: string,
  zone: string,
  street: string,
  building: string,
  updatedAt: string,
  amenitiesData: array(amenityGroupSchema),
});
export type PropertyDetail = Infer<typeof propertyDetailSchema>;

const offerDetailSchema = object({
  ...commonFields,
  ...offerSchemaFields,
  zelNextCategory: required(oneOf('rewards')),
});
/** The fields of an offer that the list of recently viewed ads uses. The complete type is in `Modules/Rewards`. */
export type OfferDetail = Infer<typeof offerDetailSchema>;

export type AdDetailRecord = MainSiteAdDetail | VehicleDetail | PropertyDetail | OfferDetail;
export const adDetailSchema = chooseByBackEnd<AdDetailRecord>({
  '': mainSiteAdDetailSchema,
  vehicles: vehicleDetailSchema,
  properties: propertyDetailSchema,
  rewards: offerDetailSchema,
});
