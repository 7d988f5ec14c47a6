import { adLabelSchema, adOwnerSchema, ownerActionSchema } from './ads';
import {
  array,
  arrayOrSingle,
  boolean,
  defaultToEmpty,
  type Infer,
  id,
  number,
  object,
  required,
  string,
  stringOrNumber,
} from './schema';

const idAndNameSchema = object({ id: required(number), name: string });

/**
 * A branch where an offer can be claimed. `branch.id` is the branch's id. The outer `id` belongs to the link between
 * offer and branch.
 */
export const offerBranchSchema = object({
  id: required(number),
  branch: object({ id, name: string, locationName: string }),
});
export type OfferBranch = Infer<typeof offerBranchSchema>;

export const offerPictureFields = { offerImageId: id, uri: string, styleGenerated: stringOrNumber };

export const offerSchemaFields = {
  offerId: required(number),
  title: string,
  user: adOwnerSchema,
  category: idAndNameSchema,
  subCategory: idAndNameSchema,
  offerType: idAndNameSchema,
  isMultiItems: boolean,
  price: number,
  voucherPrice: number,
  discountPrice: number,
  discountPercentage: number,
  offerBranches: array(offerBranchSchema),
  images: arrayOrSingle(object(offerPictureFields)),
  image_count: number,
  labels: array(adLabelSchema),
  actions: array(ownerActionSchema),
};
export const listedOfferSchema = object(offerSchemaFields);
export type ListedOffer = Infer<typeof listedOfferSchema>;

/** One page of a list of offers. On the last page, `nextPage` is missing. */
export const offerPageSchema = object({
  offers: defaultToEmpty(array(listedOfferSchema)),
  meta: object({ curPage: number, nextPage: number, totalResults: number }),
});
