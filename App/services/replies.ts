import type { CATEGORIES_IDS } from '@/config/CategoryConstants';
import type {
  AdAction,
  AdLabel,
  AdPlace,
  AdUser,
  FilterOption,
  FilterOrderEntry,
  Id,
  PackageRecord,
  SiteAdDetail,
  SiteItem,
  Translation,
  UserRecord,
} from './records';

/** What a server sends may lack any member, or hold null for it. */
export type Sent<T> = { [Member in keyof T]?: T[Member] | null };

/** Options come as a list, or as names by id. */
export type SentOptions = readonly FilterOption[] | Readonly<Record<string, string>>;

// The main site

export type StatusReply = Sent<{ status: boolean | string; message: string }>;

export type TokenReply = Sent<{ token: string; expiry: number }>;

export type ProfileReply = Sent<{ status: boolean; user: UserRecord }>;

export type UploadReply = Sent<{ fid: Id; width: Id; height: Id; order: Id }>;

/** `verification_status` comes with a refusal. */
export type PermissionReply = Sent<{
  status: boolean;
  message: string;
  subscription: Id;
  verification_status: unknown;
}>;

export type CategoriesReply = Sent<{
  categories: readonly {
    category_id: number;
    job_role?: SentOptions;
    job_role_position?: Readonly<Record<string, SentOptions>>;
  }[];
  /** By category id, then by the option's key. */
  options: Readonly<Record<string, Readonly<Record<string, SentOptions>>>>;
  zel_locations: readonly (FilterOption & { lat?: Id; long?: Id })[];
  zones: Readonly<Record<string, SentOptions>>;
}>;

export type FiltersReply = Sent<{
  filters_order: Readonly<Record<string, readonly FilterOrderEntry[]>>;
  filters_values: Readonly<Record<string, SentOptions>>;
}>;

export type ItemsReply = Sent<{ items: readonly SiteItem[]; count: number }>;

/** Related ads come as a list, or as a record that holds them. */
type Related = readonly SiteItem[] | Readonly<Record<string, SiteItem>>;

export type DetailReply = Sent<{ item: SiteAdDetail; related_ads: Related }>;
export type JobDetailReply = Sent<{ item: SiteAdDetail; related: Related }>;

/** What became of a posted ad. */
export type PostReply = Sent<{
  status: boolean;
  message: string;
  link: string;
  nid: Id;
  publish_status: Id;
  is_draft: Id | boolean;
  draft: Id | boolean;
}>;

export type Showroom = { id: Id } & Sent<{
  title: string;
  pictures: readonly string[];
  path: string;
  poster: { uid?: Id; name?: string };
  category_id: Id;
  subcategory_id: Id;
  phone: string;
  email: string;
  whatsapp: string;
  url: string;
  location: string;
  zones: Id;
  building: Id;
  street: Id;
}>;

export type ShowroomsReply = Sent<{ items: readonly Showroom[] }>;

export type PackagesReply = Sent<{ packages: readonly PackageRecord[] }>;

/** The payment page stands under one name on the main site, and under another on the newer back ends. */
export type PayReply = Sent<{
  status: string;
  message: string;
  gateway_url: string;
  result: { checkout_url?: string };
}>;

// The vehicles and properties back ends

export type Meta = { totalResults?: number };

export type NextPostReply = Sent<{ adId: Id; status: Id; publish_status: Id; userId: Id; message: string }>;

/** Whether and as whom a user may post a property. */
export type PropertyPermissionReply = Sent<{
  status_code: number;
  message: string;
  subscription: unknown;
  userType: number;
  agent: PropertyAgent;
}>;

export type PropertyAgent = Sent<{
  userId: Id;
  user_id: Id;
  name: string;
  contactMobile: string;
  contactWhatsapp: string;
}>;

export type SignedAddresses = readonly { signedUrl?: string }[];

/** A car's option names its members after itself, as `makeId` and `makeName` do. */
export type VehicleOption = Readonly<Record<string, Id | null | undefined>>;

export type VehicleImage = { image?: { uri?: string; imageId?: Id } | null } | null;

/** A car, which lists and its own page send alike. */
export type VehicleAd = { adId: number } & Sent<{
  title: string;
  description: string;
  price: Id;
  milage: Id;
  vehicleMake: VehicleOption;
  vehicleModel: VehicleOption;
  vehicleTrim: VehicleOption;
  year: VehicleOption;
  images: readonly VehicleImage[] | VehicleImage;
  /** When the smaller pictures were made; a change of it passes by the cache. */
  styleGenerated: Id;
  urls: readonly { urlAlias?: string }[];
  location: AdPlace;
  user: AdUser;
  publishDate: string;
  updatedAt: string;
  warrantyExpireDate: string;
  isPromoted: boolean;
  isFeatured: boolean;
  isFavorite: boolean;
  isBrandNew: boolean;
  isBasic: boolean;
  isComputerChecked: boolean;
  contactMobile_1: string;
  contactMobile_2: string;
  contactMobile_3: string;
  contactWhatsapp_1: string;
  contactWhatsapp_2: string;
  contactWhatsapp_3: string;
  labels: readonly AdLabel[];
  actions: readonly AdAction[];
  carFeatures: readonly ({ carFeature?: { carFeatureId?: Id; carFeatureName?: string } | null } | null)[];
}>;

export type VehiclesReply = Sent<{ adsCar: readonly VehicleAd[]; meta: Meta }>;

export type Named = { id?: number; name?: string };

export type PropertyImage = { id?: Id; uri?: string } | null;

type PropertyPlace = { area: Named; city: Named; country: Named; zone: Named };

/** A property; the owner's preview has its place at the top, where others have a `location`. */
export type PropertyAd = { adId: number } & Sent<
  PropertyPlace & {
    title: string;
    description: string;
    price: Id;
    priceFrequency: Named;
    purpose: Named;
    category: Named;
    propertyType: Named;
    location: Sent<PropertyPlace & { geo: Sent<{ lat: Id; lon: Id }> }>;
    latitude: Id;
    longitude: Id;
    street: Id;
    building: Id;
    user: AdUser;
    companyUser: Sent<{ id: Id; agencyName: string; name: string }>;
    companyUserId: Id;
    contactMobile: string;
    contactWhatsapp: string;
    whatsAppBusiness: string;
    subscriptionTypeId: Id;
    userSubscriptionId: Id;
    publishedDate: string;
    modifiedDate: string;
    urls: readonly { urlAlias?: string }[] | { urlAlias?: string };
    /** One record, not a list, in favourites. */
    images: readonly PropertyImage[] | PropertyImage;
    styleGenerated: Id;
    adPlaceImageUri: string;
    features: readonly Named[];
    nearByAmenities: readonly Sent<{ type: string; displayName: string }>[];
    downPayment: FilterOption;
    downpaymentValue: Id;
    commission: Named;
    commissionValue: Id;
    hasKahramaa: boolean;
    hasInternet: boolean;
    readyToMove: boolean;
    isPublish: boolean;
    status: Id;
    labels: readonly AdLabel[];
    actions: readonly AdAction[];
  }
>;

export type PropertiesReply = Sent<{ ads: readonly PropertyAd[]; meta: Meta }>;

export type OptionLists = Readonly<Record<string, readonly FilterOption[]>>;

/** Local ads are placed in areas with zones, international ones in cities of a country. */
export type PlacesReply = readonly {
  id: number;
  name: string;
  city?: { id: number; name: string };
  zones?: readonly { id: Id }[];
  country?: { id: number; name: string };
}[];

// The shared service

/** A category with its number of ads. */
export interface CategoryNode {
  id: number;
  name: string;
  translation?: Translation;
  count?: number;
  children?: number;
  isDrupal8?: number;
  purposeId?: number;
  type?: string;
  state?: string;
  /** Names of price types by id, by sub-category. */
  priceType?: Readonly<Record<string, Readonly<Record<string, string>>>>;
  subCategories?: readonly CategoryNode[];
}

/** An offer as lists of the rewards service hold it, as far as the home shows it. */
export type SentOffer = { offerId: number } & Sent<{
  title: string;
  offerType: { id: number; name?: string };
  isMultiItems: boolean;
  price: number;
  voucherPrice: number;
  discountPrice: number;
  images: readonly { uri?: string; styleGenerated?: Id }[];
  labels: readonly AdLabel[];
}>;

/** The home's rows: the ads of each come as the back end of its category sends them. */
export interface SentHomeRows {
  [categoryId: string]: readonly (SiteItem | VehicleAd | PropertyAd | SentOffer)[] | null | undefined;
  [CATEGORIES_IDS.Vehicles]?: readonly VehicleAd[];
  [CATEGORIES_IDS.Properties]?: readonly PropertyAd[];
  [CATEGORIES_IDS.CommercialProperties]?: readonly PropertyAd[];
  [CATEGORIES_IDS.InternationalProperties]?: readonly PropertyAd[];
  [CATEGORIES_IDS.ZelloraRewards]?: readonly SentOffer[];
}

export type FeaturedAdsReply = Sent<{ items: SentHomeRows; categories: readonly CategoryNode[] }>;
