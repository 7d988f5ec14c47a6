import type { ListedAd } from './adCards';
import type { AdAction, AdLabel, AdUser } from './ads';
import type { SentOffer } from './offers';
import type { PropertyAd } from './properties';
import type { Id } from './readers';
import type { AdPicture, DetailTableRow, SentSiteAd } from './siteAds';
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

/** What every opened ad may carry. Its `id`, `adId` or `offerId` counts within its own back end. */
interface AdDetailCommon {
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
  actions?: readonly AdAction[];
  details?: readonly DetailTableRow[];
  featureArray?: readonly FeatureRow[];
  relatedAds?: readonly ListedAd[];
  /** Set on any ad by a favourite change; wins over `isFavorite`. */
  favorite?: boolean;
  isFavorite?: boolean;
  map_location?: string;
}

/** An opened main-site ad, job, job seeker or draft, as the site sends it with the features split off. */
export interface SiteAdDetail extends Omit<AdDetailCommon, keyof SentSiteAd>, SentSiteAd {
  zelNextCategory?: undefined;
}

type NextPictures = {
  images?: readonly AdPicture[];
  originalImages?: readonly AdPicture[];
};

type OfVehicle =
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

/** An opened car. */
export interface VehicleDetail extends AdDetailCommon, NextPictures, Pick<VehicleAd, OfVehicle> {
  zelNextCategory: 'vehicles';
  isZelNext: true;
}

type OfProperty =
  | 'user'
  | 'companyUserId'
  | 'contactMobile'
  | 'contactWhatsapp'
  | 'subscriptionTypeId'
  | 'userSubscriptionId'
  | 'publishedDate'
  | 'urls';

/** An opened property. */
export interface PropertyDetail extends AdDetailCommon, NextPictures, Pick<PropertyAd, OfProperty> {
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

/** An opened rewards offer, as far as the history reads it; the rewards module knows the rest. */
export interface OfferDetail
  extends Omit<AdDetailCommon, 'category'>,
    Pick<SentOffer, 'category' | 'images' | 'offerType' | 'isMultiItems' | 'voucherPrice' | 'discountPrice'> {
  zelNextCategory: 'rewards';
  offerId: number;
  user?: AdUser;
}

/** One ad as the detail screen shows it; `zelNextCategory` tells the four apart. */
export type AdDetailRecord = SiteAdDetail | VehicleDetail | PropertyDetail | OfferDetail;
