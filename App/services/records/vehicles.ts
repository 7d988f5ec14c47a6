import { adAction, adLabel, adPlace, adUser } from './ads';
import {
  byKey,
  flag,
  id,
  list,
  listOrOne,
  needed,
  number,
  orEmpty,
  page,
  type Read,
  record,
  text,
  value,
} from './readers';

/** An option of a car. Its fields are named after it, such as `makeId` and `makeName`. */
const vehicleOptionSchema = byKey(value);

export const vehicleAd = record({
  adId: needed(number),
  title: text,
  description: text,
  price: value,
  milage: value,
  vehicleMake: vehicleOptionSchema,
  vehicleModel: vehicleOptionSchema,
  vehicleTrim: vehicleOptionSchema,
  year: vehicleOptionSchema,
  images: listOrOne(record({ image: record({ uri: text, imageId: id }) })),
  image_count: number,
  /**
   * Time when the smaller pictures were generated. It is part of their URLs, so that browsers don't show cached old
   * ones.
   */
  styleGenerated: value,
  urls: list(record({ urlAlias: text })),
  location: adPlace,
  user: adUser,
  publishDate: text,
  updatedAt: text,
  underWarranty: flag,
  /** Year and month, such as "2026-03". */
  warrantyExpireDate: text,
  isPromoted: flag,
  isFeatured: flag,
  isFavorite: flag,
  isBrandNew: flag,
  isBasic: flag,
  isComputerChecked: flag,
  reports: list(record({ image: record({ imageId: id, type: text, label: text, uri: text, size: number }) })),
  contactEmail: text,
  contactMobile_1: text,
  contactMobile_2: text,
  contactMobile_3: text,
  contactWhatsapp_1: text,
  contactWhatsapp_2: text,
  contactWhatsapp_3: text,
  labels: list(adLabel),
  actions: list(adAction),
  carFeatures: list(record({ carFeature: needed(record({ carFeatureId: id, carFeatureName: text })) })),
});
export type VehicleAd = Read<typeof vehicleAd>;

export const meta = record({ totalResults: number });

export const vehicleAds = page('adsCar', { adsCar: orEmpty(list(vehicleAd)), meta });
