import { adLabelSchema, adLocationSchema, adOwnerSchema, ownerActionSchema } from './ads';
import {
  array,
  arrayOrSingle,
  boolean,
  date,
  defaultToEmpty,
  type Infer,
  id,
  number,
  object,
  page,
  required,
  string,
  stringOrNumber,
  withoutReport,
} from './schema';

/** Other fields of an option that is selected for a car. */
const otherOptionFields = withoutReport(stringOrNumber);

/** Fields that the response has in common with `VehicleDetail`, the record that the app converts it to. */
export const unconvertedVehicleFields = {
  description: string,
  location: adLocationSchema,
  user: adOwnerSchema,
  publishDate: date,
  updatedAt: date,
  underWarranty: boolean,
  /** Year and month, such as "2026-03". */
  warrantyExpireDate: date,
  isPromoted: boolean,
  isFeatured: boolean,
  isBrandNew: boolean,
  isBasic: boolean,
  isComputerChecked: boolean,
  reports: array(object({ image: object({ imageId: id, type: string, label: string, uri: string, size: number }) })),
  contactEmail: string,
  contactMobile_1: string,
  contactMobile_2: string,
  contactMobile_3: string,
  contactWhatsapp_1: string,
  contactWhatsapp_2: string,
  contactWhatsapp_3: string,
};

export const vehicleAdSchema = object({
  ...unconvertedVehicleFields,
  adId: required(number),
  title: string,
  price: stringOrNumber,
  milage: stringOrNumber,
  vehicleMake: object({ makeId: stringOrNumber, makeName: stringOrNumber }, otherOptionFields),
  vehicleModel: object({ modelId: stringOrNumber, modelName: stringOrNumber }, otherOptionFields),
  vehicleTrim: object({ trimId: stringOrNumber, trimName: stringOrNumber }, otherOptionFields),
  year: object({ yearId: stringOrNumber, yearName: stringOrNumber }, otherOptionFields),
  images: arrayOrSingle(object({ image: object({ uri: string, imageId: id }) })),
  image_count: number,
  /**
   * Time when the picture sizes were generated. `getImageUrl` adds it to the URLs, so that no cache returns old
   * pictures.
   */
  styleGenerated: stringOrNumber,
  urls: array(object({ urlAlias: string })),
  isFavorite: boolean,
  labels: array(adLabelSchema),
  actions: array(ownerActionSchema),
  carFeatures: array(object({ carFeature: required(object({ carFeatureId: id, carFeatureName: string })) })),
});
export type VehicleAd = Infer<typeof vehicleAdSchema>;

export const listMetaSchema = object({ totalResults: number });

export const vehicleAdsSchema = page('adsCar', {
  adsCar: defaultToEmpty(array(vehicleAdSchema)),
  meta: listMetaSchema,
});
