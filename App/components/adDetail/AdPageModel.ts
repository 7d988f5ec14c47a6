import type { BackEnd } from '@/config/BackEnds';
import type { TextKey } from '@/i18n/texts';
import type { SellerDetails } from '@/navigation/params';
import type { OwnerAction } from '@/ownerActions/ownerEntries';
import type { AmenityGroup, FeatureRow } from '@/services/records/adDetails';
import type { AdLabel } from '@/services/records/ads';
import type { Id } from '@/services/records/readers';
import type { DetailTableRow } from '@/services/records/siteAds';
import type { AnalyticsData } from '@/utils/analytics';
import type { Medium } from './contact';

/** Who looks at an ad, and in which way. */
export interface Viewing {
  /** The user's number on the main site; empty for a visitor. */
  uid: string;
  isOwn: boolean;
  /** The ad is being written, and is on no back end yet. */
  isPreview: boolean;
  mayReadCVs: boolean;
}

/** A part of an ad's page under its title, in the order in which they stand. Without content it is left out. */
export type Section =
  | { part: 'rows'; title: string; rows: readonly DetailTableRow[] }
  | { part: 'text'; title: TextKey; html: string }
  | { part: 'features'; features: readonly FeatureRow[] }
  | { part: 'amenities'; groups: readonly AmenityGroup[] }
  | { part: 'mortgage'; price: string };

/** A place for the map, with what the panel under it says: texts by the names of the form's fields. */
export interface Place {
  name: string;
  coordinates?: { lat: number; lng: number };
  details: readonly { field?: string; value?: Id }[];
  isInternational?: boolean;
  /** Zone, street and building are known, or at least asked for. */
  hasNumbers?: boolean;
}

export interface Contact {
  medium: Medium;
  /** In place of the medium's own caption. */
  label?: TextKey;
  /** Numbers, an address, or the page on which to apply; the user chooses among several. */
  to: readonly string[];
}

/** One ad as its page draws it, whichever back end it came from. */
export interface AdPageModel {
  backEnd: BackEnd;
  id: string;
  /** The main site's own word for the kind of ad; empty elsewhere. */
  type: string;
  url: string;
  categoryId?: number;
  subCategoryId?: number;

  category: string;
  subCategory: string;
  updatedAt: string;

  /** The pictures that lists show, which the phone may have already, and the same in their full size. */
  pictures: readonly string[];
  originals: readonly string[];
  /** A logo or a portrait is never cropped. */
  isWholePicture?: boolean;
  isFavorite: boolean;
  isSold: boolean;
  isUnpublished?: boolean;
  labels: readonly AdLabel[];
  /** What its owner may do with the ad. */
  actions: readonly OwnerAction[];

  title: string;
  price?: Id;
  price_measure?: string;
  /** Shown in place of the price. */
  price_visibility?: string;
  employmentType?: string;
  place?: Place;
  sections: readonly Section[];
  /** Whether the ad is offered or wanted. */
  adType?: string;

  seller: SellerDetails;
  /** The same person as the page itself names them. */
  owner: { name?: string; picture?: string };
  /** The seller's page may be opened from here. */
  leadsToSeller: boolean;
  contacts: readonly Contact[];

  /** What owners' actions on the newer back ends ask for. */
  ownership?: { adUserId?: Id; userSubscriptionId?: Id; subscriptionTypeId?: Id; publishedDate?: string };
  analytics: AnalyticsData;
  /** The user's number on the main site; empty for a visitor. */
  viewer: string;
}

/** How the page of an ad was opened. */
export interface PageMode {
  isDraft?: boolean;
  /** The ad is being written: nothing here leads anywhere but to `publishAction`. */
  isPreview?: boolean;
  /** The ad was opened from the user's own lists. */
  isPreviewDetail?: boolean;
  selfAd?: boolean;
  publishAction?: () => void;
}
