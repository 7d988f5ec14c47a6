import type { BackEndId } from '@/config/BackEnds';
import {
  type AdLabel,
  adLabelSchema,
  adLocationSchema,
  adOwnerSchema,
  chooseByBackEnd,
  type OwnerActionRecord,
  ownerActionSchema,
} from './ads';
import { type ListedMainSiteAd, listedMainSiteAdSchema } from './mainSiteAds';
import {
  array,
  boolean,
  type Id,
  type Infer,
  id,
  number,
  object,
  oneOf,
  required,
  string,
  stringOrNumber,
  union,
} from './schema';

const adListItemSchema = object({
  adId: required(number),
  title: string,
  price: stringOrNumber,
  price_measure: required(string),
  price_visibility: string,
  zelNextCategory: required(oneOf('vehicles', 'properties')),
  category_id: number,
  categoryId: number,
  category: string,
  subcategory_id: number,
  subcategory: string,
  propertyCategoryId: number,
  propertyTypeId: number,
  user: adOwnerSchema,
  subscriptionTypeId: id,
  userSubscriptionId: id,
  isFavorite: boolean,
  publishDate: string,
  updatedAt: string,
  location: union(string, adLocationSchema),
  year: string,
  mileage: stringOrNumber,
  isPromoted: boolean,
  isFeatured: boolean,
  isBrandNew: boolean,
  readyToMove: boolean,
  labels: required(array(adLabelSchema)),
  actions: required(array(ownerActionSchema)),
  image_count: number,
  images: required(array(string)),
});
/** An ad in a list of the vehicles or properties back end. */
export type AdListItemRecord = Infer<typeof adListItemSchema>;

export type ListedAd = ListedMainSiteAd | AdListItemRecord;
export const listedAdSchema = chooseByBackEnd<ListedAd>({
  '': listedMainSiteAdSchema,
  vehicles: adListItemSchema,
  properties: adListItemSchema,
  // Offers have lists of their own.
  rewards: () => undefined,
});

/** The data of an ad's card. It has the same fields for ads of all back ends. */
export interface AdCardRecord {
  id?: Id;
  zelNextCategory?: BackEndId;
  categoryId?: Id;
  propertyCategoryId?: Id;
  propertyTypeId?: Id;
  subcategory_id?: Id;
  /** The name of the sub-category. Only set for offers. */
  subcategory?: string;
  title?: string;
  type?: string;
  /** URLs. An ad without pictures has one empty string, for which the card shows a placeholder. */
  pictures?: readonly string[];
  pictureCount?: number;
  price?: Id;
  price_visibility?: string;
  price_measure?: string;
  isFavorite?: boolean;
  labels?: readonly AdLabel[];
  actions?: readonly OwnerActionRecord[];
  location?: string;
  poster?: string;
  position?: string;
  year?: string;
  km?: Id;
  employment_type?: string;
  years_of_experience?: string;
  readyToMove?: boolean;
  duvazo_shop_url?: string;
  user_id?: Id;
  userSubscriptionId?: Id;
  subscriptionTypeId?: Id;
  isDraft?: boolean;
  unpublished?: boolean;
  publishedDate?: string;
  offerType?: { id: number; name?: string };
  voucherPrice?: number;
  discountPercentage?: number;
  isMultiItems?: boolean;
}
