import { isRecord } from '../params';
import { translation } from './options';
import { either, id, needed, number, type Read, type Reader, record, text, turned, value } from './readers';

export const adLabel = record({ label: text, color: text, translation });
export type AdLabel = Read<typeof adLabel>;

export const adAction = record({ id: needed(number), name: text, translation });
export type AdAction = Read<typeof adAction>;

export const adPlace = record({ locationId: id, locationName: text, mapLat: value, mapLong: value });
export type AdPlace = Read<typeof adPlace>;

/** The owner of an ad; each back end sends some of these fields. */
export const adUser = record({
  id,
  uid: id,
  userId: id,
  drupalUid: id,
  name: text,
  username: text,
  mobile: text,
  email: text,
  createdDate: text,
  picture: text,
});
export type AdUser = Read<typeof adUser>;

/** URL of a picture, sent as a text or in an object. */
export const address: Reader<string> = (input) => text(isRecord(input) ? (input.url ?? input.uri) : input);

export const logo = record({ url: text });

/**
 * Response for a single ad. If the ad doesn't exist, back ends send an object without its fields, or nothing: the
 * result is null.
 */
export const oneAd = <Ad>(ad: Reader<Ad>) =>
  either(
    ad,
    turned(record({}), () => null),
  );
