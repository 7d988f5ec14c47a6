import { isPlainObject } from '../requestParams';
import { translationSchema } from './options';
import {
  type Infer,
  id,
  number,
  object,
  required,
  type Schema,
  string,
  stringOrNumber,
  transform,
  union,
} from './schema';

export const adLabelSchema = object({ label: string, color: string, translation: translationSchema });
export type AdLabel = Infer<typeof adLabelSchema>;

export const adActionSchema = object({ id: required(number), name: string, translation: translationSchema });
export type AdAction = Infer<typeof adActionSchema>;

export const adLocationSchema = object({
  locationId: id,
  locationName: string,
  mapLat: stringOrNumber,
  mapLong: stringOrNumber,
});
export type AdLocation = Infer<typeof adLocationSchema>;

/** The owner of an ad; each back end sends some of these fields. */
export const adOwnerSchema = object({
  id,
  uid: id,
  userId: id,
  drupalUid: id,
  name: string,
  username: string,
  mobile: string,
  email: string,
  createdDate: string,
  picture: string,
});
export type AdOwner = Infer<typeof adOwnerSchema>;

/** URL of a picture, sent as a text or in an object. */
export const imageUrlSchema: Schema<string> = (input) =>
  string(isPlainObject(input) ? (input.url ?? input.uri) : input);

export const logoSchema = object({ url: string });

/**
 * Response for a single ad. The result is null if the ad doesn't exist: back ends then send an object without the ad's
 * fields, or an empty body.
 */
export const singleAdSchema = <Ad>(ad: Schema<Ad>) =>
  union(
    ad,
    transform(object({}), () => null),
  );
