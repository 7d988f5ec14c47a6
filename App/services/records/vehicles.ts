import { adLabelSchema, adLocationSchema, adOwnerSchema, ownerActionSchema } from './ads';
import {
  array,
  arrayOrSingle,
  boolean,
  defaultToEmpty,
  type Infer,
  id,
  number,
  object,
  page,
  record,
  required,
  string,
  stringOrNumber,
} from './schema';

/**
 * The option that is selected in a field of a car. Its keys depend on the field, for example `makeId` and `makeName`.
 */
const vehicleOptionSchema = record(stringOrNumber);

export const vehicleAdSchema = object({
  adId: required(number),
  title: string,
  description: string,
  price: stringOrNumber,
  milage: stringOrNumber,
  vehicleMake: vehicleOptionSchema,
  vehicleModel: vehicleOptionSchema,
  vehicleTrim: vehicleOptionSchema,
  year: vehicleOptionSchema,
  images: arrayOrSingle(object({ image: object({ uri: string, imageId: id }) })),
  image_count: number,
  /**
   * Time when the picture sizes were generated. `getImageUrl` adds it to the URLs, so that no cache returns old
   * pictures.
   */
  styleGenerated: stringOrNumber,
  urls: array(object({ urlAlias: string })),
  location: adLocationSchema,
  user: adOwnerSchema,
  publishDate: string,
  updatedAt: string,
  underWarranty: boolean,
  /** Year and month, such as "2026-03". */
  warrantyExpireDate: string,
  isPromoted: boolean,
  isFeatured: boolean,
  isFavorite: boolean,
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
