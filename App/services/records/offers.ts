import { adAction, adLabel, adUser } from './ads';
import { flag, id, list, listOrOne, needed, number, orEmpty, type Read, record, text, value } from './readers';

const idAndNameSchema = record({ id: needed(number), name: text });

/** A branch where an offer can be claimed. `id` identifies the link between the offer and the branch. */
export const offerBranch = record({ id: needed(number), branch: record({ id, name: text, locationName: text }) });
export type OfferBranch = Read<typeof offerBranch>;

export const offerMembers = {
  offerId: needed(number),
  title: text,
  user: adUser,
  category: idAndNameSchema,
  subCategory: idAndNameSchema,
  offerType: idAndNameSchema,
  isMultiItems: flag,
  price: number,
  voucherPrice: number,
  discountPrice: number,
  discountPercentage: number,
  offerBranches: list(offerBranch),
  images: listOrOne(record({ offerImageId: id, uri: text, styleGenerated: value })),
  image_count: number,
  labels: list(adLabel),
  actions: list(adAction),
};
export const offer = record(offerMembers);
export type SentOffer = Read<typeof offer>;

/** One page of a list of offers; the last page has no `nextPage`. */
export const offerPage = record({
  offers: orEmpty(list(offer)),
  meta: record({ curPage: number, nextPage: number, totalResults: number }),
});
