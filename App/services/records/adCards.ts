import type { BackEndId } from '@/config/BackEnds';
import type { AdLabel, AdLocation, AdOwner, OwnerActionRecord } from './ads';
import type { ListedMainSiteAd } from './mainSiteAds';
import type { Id } from './schema';

/** An ad in a list of the vehicles or properties back end. */
export interface AdListItemRecord {
  adId: number;
  title?: string;
  price?: Id;
  price_measure: string;
  price_visibility?: string;
  zelNextCategory: 'vehicles' | 'properties';
  category_id?: number;
  categoryId?: number;
  category?: string;
  subcategory_id?: number;
  subcategory?: string;
  propertyCategoryId?: number;
  propertyTypeId?: number;
  user?: AdOwner;
  subscriptionTypeId?: Id;
  userSubscriptionId?: Id;
  isFavorite?: boolean;
  publishDate?: string;
  updatedAt?: string;
  location?: string | AdLocation;
  year?: string;
  mileage?: Id;
  isPromoted?: boolean;
  isFeatured?: boolean;
  isBrandNew?: boolean;
  readyToMove?: boolean;
  labels: readonly AdLabel[];
  actions: readonly OwnerActionRecord[];
  image_count?: number;
  images: readonly string[];
}

export type ListedAd = ListedMainSiteAd | AdListItemRecord;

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
