import { adLabel } from './ads';
import { flag, id, list, listOrOne, needed, number, type Read, record, text, value } from './readers';

/** An offer as lists of the rewards service hold it, as far as the home shows it. */
export const offer = record({
  offerId: needed(number),
  title: text,
  offerType: record({ id: needed(number), name: text }),
  isMultiItems: flag,
  price: number,
  voucherPrice: number,
  discountPrice: number,
  images: listOrOne(record({ offerImageId: id, uri: text, styleGenerated: value })),
  image_count: number,
  labels: list(adLabel),
});
export type SentOffer = Read<typeof offer>;
