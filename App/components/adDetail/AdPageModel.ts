import type { BackEndId } from '@/config/BackEnds';
import type { TextKey } from '@/i18n/texts';
import type { SellerDetails } from '@/navigation/params';
import type { AllowedOwnerAction } from '@/ownerActions/ownerMenuOptions';
import type { AmenityGroup, FeatureRow } from '@/services/records/adDetails';
import type { AdLabel } from '@/services/records/ads';
import type { DetailTableRow } from '@/services/records/mainSiteAds';
import type { Id } from '@/services/records/schema';
import type { AnalyticsEventParams } from '@/utils/analytics';
import type { Medium } from './contactActions';

export interface ViewingUser {
  /** User ID on the main site; empty for visitors. */
  uid: string;
  /** Whether the user posted the ad. */
  isOwner: boolean;
  /** Whether the page is a preview of a form that hasn't been submitted yet. */
  isPreview: boolean;
  mayReadCVs: boolean;
}

/** Content of one section of an ad's page. Sections without content are not shown. */
export type AdSectionModel =
  | { kind: 'rows'; title: string; rows: readonly DetailTableRow[] }
  | { kind: 'text'; title: TextKey; html: string }
  | { kind: 'features'; features: readonly FeatureRow[] }
  | { kind: 'amenities'; groups: readonly AmenityGroup[] }
  | { kind: 'mortgage'; price: string };

export interface AdPageLocation {
  name: string;
  coordinates?: { lat: number; lng: number };
  /** Parts of the address. `field` is the name of the part in the ad form, such as "building". */
  details: readonly { field?: string; value?: Id }[];
  isInternational?: boolean;
  /** Whether the map screen shows the numbers of the zone, street and building. */
  showsAddressNumbers?: boolean;
}

export interface AdContactOption {
  medium: Medium;
  /** Replaces the default label of `medium`. */
  label?: TextKey;
  /** Phone numbers, an email address or a URL. If there are several numbers, the user selects one. */
  targets: readonly string[];
}

/** View model of an ad's page. Ads of all back ends are converted to it. */
export interface AdPageModel {
  backEnd: BackEndId;
  id: string;
  /** Type of an ad from the main site, such as "job". Empty for other back ends. */
  type: string;
  url: string;
  categoryId?: number;
  subCategoryId?: number;

  category: string;
  subCategory: string;
  updatedAt: string;

  /** Small versions of the pictures, as shown on cards. */
  pictures: readonly string[];
  /** Full-size versions of `pictures`. */
  fullSizePictures: readonly string[];
  /** Set for logos and portraits, which must not be cropped. */
  isUncropped?: boolean;
  isFavorite: boolean;
  isSold: boolean;
  isUnpublished?: boolean;
  labels: readonly AdLabel[];
  actions: readonly AllowedOwnerAction[];

  title: string;
  price?: Id;
  price_measure?: string;
  /** Text to show instead of the price. */
  price_visibility?: string;
  employmentType?: string;
  location?: AdPageLocation;
  sections: readonly AdSectionModel[];
  /** Whether the seller offers the item or is looking for it, as a text such as "Offered". */
  adType?: string;

  seller: SellerDetails;
  /** The seller's name and picture on the ad's page. The details in `seller` are passed on to the seller's page. */
  owner: { name?: string; picture?: string };
  /** Whether a tap on the owner opens the seller's page. */
  opensSellerPage: boolean;
  contacts: readonly AdContactOption[];

  /** Additional data that the newer back ends (ZelNext) need for the owner's actions. */
  ownership?: { adUserId?: Id; userSubscriptionId?: Id; subscriptionTypeId?: Id; publishedDate?: string };
  analytics: AnalyticsEventParams;
  viewerUid: string;
}

export interface AdPageBaseProps {
  isDraft?: boolean;
  /** The page is a preview of a form, and `publishAction` is its only action. */
  isPreview?: boolean;
  /** Hides the favourite and share buttons. Set in previews and for ads that were opened from My Ads. */
  isPreviewDetail?: boolean;
  selfAd?: boolean;
  publishAction?: () => void;
}
