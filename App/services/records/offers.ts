import { adAction, adLabel, adUser } from './ads';
import { flag, id, list, listOrOne, needed, number, orEmpty, type Read, record, text, value } from './readers';

const named = record({ id: needed(number), name: text });

/** Where an offer can be claimed; its own `id` links the offer to the merchant's branch. */
export const offerBranch = record({ id: needed(number), branch: record({ id, name: text, locationName: text }) });
export type OfferBranch = Read<typeof offerBranch>;

/** What lists of the rewards service tell of an offer. */
export const offerMembers = {
  offerId: needed(number),
  title: text,
  user: adUser,
  category: named,
  subCategory: named,
  offerType: named,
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

/** A page of offers. The last one names no next page. */
export const offerPage = record({
  offers: orEmpty(list(offer)),
  meta: record({ curPage: number, nextPage: number, totalResults: number }),
});
