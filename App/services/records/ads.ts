import { isRecord } from '../params';
import { translation } from './options';
import { either, id, needed, number, type Read, type Reader, record, text, turned, value } from './readers';

export const adLabel = record({ label: text, color: text, translation });
export type AdLabel = Read<typeof adLabel>;

/** Something that the owner may do with an ad. */
export const adAction = record({ id: needed(number), name: text, translation });
export type AdAction = Read<typeof adAction>;

export const adPlace = record({ locationId: id, locationName: text, mapLat: value, mapLong: value });
export type AdPlace = Read<typeof adPlace>;

/** Who posted an ad, as its own back end describes the user. */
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

/** A picture's address, which may come in a record of its own. */
export const address: Reader<string> = (sent) => text(isRecord(sent) ? (sent.url ?? sent.uri) : sent);

export const logo = record({ url: text });

/** The answer for one ad. A back end that does not have it sends a record without it, or nothing: that reads as null. */
export const oneAd = <Ad>(ad: Reader<Ad>) =>
  either(
    ad,
    turned(record({}), () => null),
  );
