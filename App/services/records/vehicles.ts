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

/** A car's option names its members after itself, as `makeId` and `makeName` do. */
const vehicleOption = byKey(value);

/** A car, which lists and its own page send alike. */
export const vehicleAd = record({
  adId: needed(number),
  title: text,
  description: text,
  price: value,
  milage: value,
  vehicleMake: vehicleOption,
  vehicleModel: vehicleOption,
  vehicleTrim: vehicleOption,
  year: vehicleOption,
  images: listOrOne(record({ image: record({ uri: text, imageId: id }) })),
  image_count: number,
  /** When the smaller pictures were made; a change of it passes by the cache. */
  styleGenerated: value,
  urls: list(record({ urlAlias: text })),
  location: adPlace,
  user: adUser,
  publishDate: text,
  updatedAt: text,
  underWarranty: flag,
  /** Year first, then "-" and the month's number. */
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
