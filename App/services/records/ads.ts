import { type BackEndId, isBackEndId } from '@/config/BackEnds';
import { isPlainObject } from '../requestParams';
import { translationSchema } from './options';
import { date, type Infer, id, number, object, required, type Schema, string, stringOrNumber, union } from './schema';

export const adLabelSchema = object({ label: string, color: string, translation: translationSchema });
export type AdLabel = Infer<typeof adLabelSchema>;

export const ownerActionSchema = object({ id: required(number), name: string, translation: translationSchema });
export type OwnerActionRecord = Infer<typeof ownerActionSchema>;

export const adLocationSchema = object({
  locationId: id,
  locationName: string,
  mapLat: stringOrNumber,
  mapLong: stringOrNumber,
});
export type AdLocation = Infer<typeof adLocationSchema>;

/** The owner of an ad. All fields are optional, because each back end sends different ones. */
export const adOwnerSchema = object({
  id,
  uid: id,
  userId: id,
  drupalUid: id,
  name: string,
  username: string,
  mobile: string,
  email: string,
  createdDate: date,
  picture: string,
});
export type AdOwner = Infer<typeof adOwnerSchema>;

/** Accepts a picture's URL as a string, or as the `url` or `uri` of an object. */
export const imageUrlSchema: Schema<string> = (input) =>
  string(isPlainObject(input) ? (input.url ?? input.uri) : input);

export const imageObjectSchema = object({ url: string });

/**
 * Schema of the response for a single ad. If the ad doesn't exist, the server sends an empty body, false, or an object
 * without the ad's fields, which is parsed as null.
 */
export function singleAdResponseSchema<Ad>(adSchema: Schema<Ad>): Schema<Ad | null> {
  const missingAdSchema: Schema<null> = (input) => (input === false || isPlainObject(input) ? null : undefined);
  const adOrMissingSchema = union(adSchema, missingAdSchema);
  // An object with an id is an ad. If it is invalid, the crash report has to name the reason.
  return (input) => (isPlainObject(input) && input.adId ? (adSchema(input) ?? null) : adOrMissingSchema(input));
}

export const backEndIdSchema: Schema<BackEndId> = (input) => (isBackEndId(input) ? input : undefined);

/**
 * Schema of the app's own records of ads, whose fields depend on the back end. Their `zelNextCategory` names it; those of
 * the main site may lack this field.
 */
export function chooseByBackEnd<Ad>(schemas: Record<BackEndId, Schema<Ad>>): Schema<Ad> {
  return (input) => {
    const backEnd = isPlainObject(input) ? (input.zelNextCategory ?? '') : undefined;
    return isBackEndId(backEnd) ? schemas[backEnd](input) : undefined;
  };
}
