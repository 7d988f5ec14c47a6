import type { ListedAd } from './adCards';
import type { AdLabel, AdOwner, OwnerActionRecord } from './ads';
import type { AdPictureRecord, DetailTableRow, MainSiteAd } from './mainSiteAds';
import type { ListedOffer } from './offers';
import type { PropertyAd } from './properties';
import type { Id } from './schema';
import type { VehicleAd } from './vehicles';

export interface FeatureRow {
  id?: Id;
  label?: string;
  field?: string;
  value?: Id;
}

export interface AmenityGroup {
  amenityType: string;
  amenityNames: string[];
}

interface AdDetailBase {
  /** Only unique within one back end. */
  id?: Id;
  adId?: number;
  offerId?: number;
  draft_id?: Id;
  type?: string;
  title?: string;
  customTitle?: string;
  price?: Id;
  price_measure?: string;
  price_visibility?: string;
  category_id?: number;
  category?: string;
  subcategory_id?: number | readonly number[];
  subcategory?: string | readonly string[];
  url?: string;
  labels?: readonly AdLabel[];
  actions?: readonly OwnerActionRecord[];
  details?: readonly DetailTableRow[];
  featureArray?: readonly FeatureRow[];
  relatedAds?: readonly ListedAd[];
  /** Set when the user changes the favourite status. Takes precedence over `isFavorite` from the response. */
  favorite?: boolean;
  isFavorite?: boolean;
  map_location?: string;
}

export interface MainSiteAdDetail extends Omit<AdDetailBase, keyof MainSiteAd>, MainSiteAd {
  zelNextCategory?: undefined;
}

type Pictures = {
  images?: readonly AdPictureRecord[];
  originalImages?: readonly AdPictureRecord[];
};

type VehicleFields =
  | 'location'
  | 'user'
  | 'publishDate'
  | 'updatedAt'
  | 'description'
  | 'isPromoted'
  | 'isFeatured'
  | 'isBrandNew'
  | 'isBasic'
  | 'isComputerChecked'
  | 'reports'
  | 'underWarranty'
  | 'warrantyExpireDate'
  | 'contactEmail'
  | `contactMobile_${1 | 2 | 3}`
  | `contactWhatsapp_${1 | 2 | 3}`;

export interface VehicleDetail extends AdDetailBase, Pictures, Pick<VehicleAd, VehicleFields> {
  zelNextCategory: 'vehicles';
  isZelNext: true;
}

type PropertyFields =
  | 'user'
  | 'companyUserId'
  | 'contactMobile'
  | 'contactWhatsapp'
  | 'subscriptionTypeId'
  | 'userSubscriptionId'
  | 'publishedDate'
  | 'urls';

export interface PropertyDetail extends AdDetailBase, Pictures, Pick<PropertyAd, PropertyFields> {
  zelNextCategory: 'properties';
  isZelNext: true;
  propertyCategoryId?: number;
  propertyTypeId?: number;
  body?: string;
  location?: string;
  country?: string;
  city?: string;
  zone?: string;
  street?: string;
  building?: string;
  updatedAt?: string;
  amenitiesData?: readonly AmenityGroup[];
}

/** The fields of an offer that the list of recently viewed ads uses. The complete type is in `Modules/Rewards`. */
export interface OfferDetail
  extends Omit<AdDetailBase, 'category'>,
    Pick<ListedOffer, 'category' | 'images' | 'offerType' | 'isMultiItems' | 'voucherPrice' | 'discountPrice'> {
  zelNextCategory: 'rewards';
  offerId: number;
  user?: AdOwner;
}

export type AdDetailRecord = MainSiteAdDetail | VehicleDetail | PropertyDetail | OfferDetail;
