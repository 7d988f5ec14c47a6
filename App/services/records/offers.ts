import { adActionSchema, adLabelSchema, adOwnerSchema } from './ads';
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
 * A branch where an offer can be claimed. The outer `id` belongs to the relation between offer and branch, `branch.id`
 * to the branch itself.
 */
export const offerBranchSchema = object({
  id: required(number),
  branch: object({ id, name: string, locationName: string }),
});
export type OfferBranch = Infer<typeof offerBranchSchema>;

export const offerFields = {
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
  images: arrayOrSingle(object({ offerImageId: id, uri: string, styleGenerated: stringOrNumber })),
  image_count: number,
  labels: array(adLabelSchema),
  actions: array(adActionSchema),
};
export const listedOfferSchema = object(offerFields);
export type ListedOffer = Infer<typeof listedOfferSchema>;

/** One page of a list of offers; the last page has no `nextPage`. */
export const offerPageSchema = object({
  offers: defaultToEmpty(array(listedOfferSchema)),
  meta: object({ curPage: number, nextPage: number, totalResults: number }),
});
