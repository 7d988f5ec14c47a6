/** Most back ends number their entries; the main site's older lists give texts. */
export type Id = number | string;

export interface Translation {
  en?: string;
  ar?: string;
}

/** The back end that serves an ad or offer; main-site ads name none. */
export type ZelNextCategory = 'vehicles' | 'properties' | 'rewards';

/** The amount that a picked option asks for, such as the sum of a cash down payment. */
export interface OptionDependent {
  name: string;
  label?: string;
  translation?: Translation;
  suffix?: string;
}

/** One value that a filter or a form field offers. */
export interface FilterOption {
  id: Id;
  name: string;
  translation?: Translation;
  dependent?: OptionDependent;
  coordinates?: readonly string[];
}

/** One filter of a category's ordered filter list. */
export interface FilterOrderEntry {
  name: string;
  translation?: Translation;
  type: string;
  paramKey?: string;
  dataKey?: string;
  multiple?: boolean;
  valueKey?: string;
  default_value?: Id;
  exclude_from?: readonly Id[];
}

/** A package offered for publishing or promoting an ad; prices are QAR. */
export interface PackageRecord {
  id?: number;
  name: string;
  label: string;
  arabic: string;
  price: string;
  productType?: number;
  zelNextCategory?: ZelNextCategory;
  heading?: string;
  expire_after?: string;
  isMandatory?: boolean;
}

export interface AdLabel {
  label?: string;
  color?: string;
  translation?: Translation;
}

/** Something that the owner may do with an ad. */
export interface AdAction {
  id: number;
  name?: string;
  translation?: Translation;
}

export interface AdPlace {
  locationName?: string;
  mapLat?: Id;
  mapLong?: Id;
}

/** Who posted an ad, as its own back end describes the user. */
export interface AdUser {
  id?: Id;
  uid?: Id;
  userId?: Id;
  drupalUid?: Id;
  name?: string;
  username?: string;
  mobile?: string;
  email?: string;
  createdDate?: string;
  picture?: string;
}

/** One ad of a list from the vehicles or the properties back end. */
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
  user?: AdUser;
  subscriptionTypeId?: Id;
  userSubscriptionId?: Id;
  isFavorite?: boolean;
  publishDate?: string;
  updatedAt?: string;
  location?: string | AdPlace;
  year?: string;
  mileage?: Id;
  isPromoted?: boolean;
  isFeatured?: boolean;
  isBrandNew?: boolean;
  readyToMove?: boolean;
  labels: readonly AdLabel[];
  actions: readonly AdAction[];
  image_count?: number;
  images: readonly string[];
}

/** One ad of a list from the main site, as it sends it. */
export interface SiteItem {
  id: Id;
  zelNextCategory?: undefined;
  type?: string;
  category_id?: Id;
  subcategory_id?: Id;
  user_id?: Id;
  user?: AdUser;
  title?: string;
  price?: Id;
  price_measure?: string;
  price_visibility?: string;
  cover_picture?: string;
  picture?: string;
  pictures?: readonly string[];
  image_count?: number;
  company_logo?: { url?: string };
  jobseeker_photo?: { url?: string };
  favorite?: boolean;
  isFavorite?: boolean;
  location?: string | AdPlace;
  jobseeker_location?: string;
  poster?: string | { name?: string };
  posert_name?: string;
  username?: string;
  name?: string;
  position?: string;
  employment_type?: string;
  years_of_experience?: string;
  year?: string;
  km?: Id;
  publishDate?: string;
  duvazo_shop_url?: string;
  unpublished?: boolean;
  is_sold?: boolean;
  labels?: readonly AdLabel[];
  actions?: readonly AdAction[];
}

/** What the list slices hold. */
export type ListedAd = SiteItem | AdListItemRecord;

/** One ad as a listing card, whichever back end it came from. */
export interface AdCardRecord {
  id?: Id;
  zelNextCategory?: ZelNextCategory | '';
  categoryId?: Id;
  propertyCategoryId?: Id;
  propertyTypeId?: Id;
  subcategory_id?: Id;
  title?: string;
  type?: string;
  /** Never empty: an ad without a picture has one empty text. */
  pictures?: readonly string[];
  pictureCount?: number;
  price?: Id;
  price_visibility?: string;
  price_measure?: string;
  isFavorite?: boolean;
  labels?: readonly AdLabel[];
  actions?: readonly AdAction[];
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

/** One label-and-value row of an ad's details. */
export interface DetailTableRow {
  id?: Id;
  label: string;
  field?: string;
  value?: Id;
  link?: string;
}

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

/** A stored picture; `weight` is its position from 1, as text. */
export interface AdPicture {
  id?: Id;
  url: string;
  weight?: string;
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
  category_id?: Id;
  category?: string;
  subcategory_id?: Id | readonly Id[];
  subcategory?: string;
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
  street?: string;
  building?: string;
}

/** The owner of a main-site ad. */
export interface SitePoster {
  uid?: Id;
  name?: string;
  phone?: string;
  mail?: string;
  created?: Id;
  picture?: string;
  subscription?: Id;
  subscription_type?: string;
}

/** An opened main-site ad, job, job seeker or draft, as the site sends it with the features split off. */
export interface SiteAdDetail extends AdDetailCommon {
  zelNextCategory?: undefined;
  body?: string;
  phone?: string;
  ad_type?: string;
  is_sold?: boolean;
  updated_time?: Id;
  location?: string;
  zones?: string;
  poster?: SitePoster;
  user?: SitePoster;
  pictures?: readonly AdPicture[];
  picture?: string;
  cover_picture?: string;
  image_count?: number;
  /** The pending revision of a published ad. */
  latest_revision?: SiteAdDetail;
  application_url?: string;
  company_logo?: { url?: string };
  company_name?: string;
  content?: string;
  cv?: string;
  desired_skills?: string;
  email_address?: string;
  employer_industry?: string;
  employer_location?: string;
  employer_map_location?: string;
  employer_size?: string;
  employer_type?: string;
  employment_type?: string;
  gender?: string;
  job_category?: string;
  job_category_id?: Id;
  job_level?: string;
  jobseeker_gender?: string;
  jobseeker_location?: string;
  jobseeker_nationality?: string;
  jobseeker_photo?: { url?: string };
  language?: string;
  pay_to_publish?: Id | boolean;
  position?: string;
  role?: string;
  role_id?: Id;
  salary_range?: string;
  years_of_experience?: string;
}

/** An opened car. */
export interface VehicleDetail extends AdDetailCommon {
  zelNextCategory: 'vehicles';
  isZelNext: true;
  location?: AdPlace;
  user?: AdUser;
  images?: readonly AdPicture[];
  originalImages?: readonly AdPicture[];
  publishDate?: string;
  updatedAt?: string;
  description?: string;
  isPromoted?: boolean;
  isFeatured?: boolean;
  isBrandNew?: boolean;
  isBasic?: boolean;
  isComputerChecked?: boolean;
  /** Year first, then "-" and the month's number. */
  warrantyExpireDate?: string;
  contactMobile_1?: string;
  contactMobile_2?: string;
  contactMobile_3?: string;
  contactWhatsapp_1?: string;
  contactWhatsapp_2?: string;
  contactWhatsapp_3?: string;
}

/** An opened property. */
export interface PropertyDetail extends AdDetailCommon {
  zelNextCategory: 'properties';
  isZelNext: true;
  propertyCategoryId?: number;
  propertyTypeId?: number;
  body?: string;
  location?: string;
  country?: string;
  city?: string;
  zone?: string;
  user?: AdUser;
  companyUserId?: Id;
  contactMobile?: string;
  contactWhatsapp?: string;
  subscriptionTypeId?: Id;
  userSubscriptionId?: Id;
  publishedDate?: string;
  updatedAt?: string;
  images?: readonly AdPicture[];
  originalImages?: readonly AdPicture[];
  amenitiesData?: readonly AmenityGroup[];
  urls?: readonly { urlAlias?: string }[];
}

/** An opened rewards offer, as far as the history reads it; the rewards module knows the rest. */
export interface OfferDetail extends AdDetailCommon {
  zelNextCategory: 'rewards';
  offerId: number;
  user?: AdUser;
  images?: readonly { uri?: string }[];
  offerType?: { id: number; name?: string };
  isMultiItems?: boolean;
  voucherPrice?: number;
  discountPrice?: number;
}

/** One ad as the detail screen shows it; `zelNextCategory` tells the four apart. */
export type AdDetailRecord = SiteAdDetail | VehicleDetail | PropertyDetail | OfferDetail;

/** The signed-in user, as the main site sends it; `subscriptionTypeId` comes from the rewards service. */
export interface UserRecord {
  uid?: Id;
  name?: string;
  mail?: string;
  phone?: string;
  picture?: string;
  created?: Id;
  birthday?: string;
  gender?: Id;
  nationality_id?: Id;
  nationality_name?: string;
  user_verified?: 'Yes' | 'No';
  zelnext_user_id?: Id;
  roles?: readonly string[] | Readonly<Record<string, string>>;
  subscription?: Id;
  subscription_type?: string;
  subscriptionTypeId?: number;
}

/** The main site's answer to a sign-in or registration; `expiry` is in Unix seconds. */
export interface AuthSessionResponse {
  token: string;
  user: UserRecord;
  expiry: number;
}

/** What the shared service turns on and off at start; `raffle` holds a banner's address by category id. */
export interface ConfigSwitches {
  gameball?: boolean;
  raffle?: Readonly<Record<string, string>>;
  rewardSubscription?: boolean;
}

/** The place of one picture among all pictures of an ad, counted from 1. */
export interface ImageOrderEntry {
  sortOrder: number;
  id?: number;
  imageId?: number;
  uri?: string;
  viewpoint?: 'front_view' | null;
}

/** A picture or document of a form: with an `id` it lies on the back end already. */
export interface FormFile {
  id?: Id;
  name?: string;
  label?: string;
  uri?: string;
  url?: string;
  type?: string;
  size?: number;
}

/** Where the new files of an ad go, and how the ad's request names them. */
export interface MediaUploadPlan {
  /** Storage paths of the new files, in the order in which signed addresses are asked for. */
  generatedPathArray: string[];
  /** The local files, one for each path. */
  storedPathArray: string[];
  imageOrders?: ImageOrderEntry[];
  generatedPathImages?: { uri: string; label?: string; type?: string; sortOrder?: number }[];
  generatedPathReports?: { uri: string; label: string; type: string; size: number }[];
}

/** The values that fill the edit form of a property. */
export interface PropertyEditValues {
  adId?: number;
  title?: string;
  description?: string;
  price?: Id;
  categoryId?: number;
  categoryName?: string;
  /** The app's sub-category for the purpose, then the property type. */
  subcategoryId: readonly [number | undefined, number | undefined];
  subcategoryName: readonly [string | undefined, string | undefined];
  readyToMove?: boolean;
  originalImages: readonly AdPicture[];
  feature: readonly Id[];
  kahramaa?: FilterOption;
  internet?: FilterOption;
  downpayment?: FilterOption;
  location?: { id: string; name: string; coordinates: readonly string[] };
  city?: { id?: Id; name?: string; coordinates: readonly string[] };
  user?: AdUser;
  isPublish?: boolean;
  status?: Id;
  /** Other form fields, under the back end's own names. */
  [member: string]: unknown;
}

/** What a successful server call hands to its task. */
export interface ServerCallResult<Reply> {
  error: false;
  /** The body as received: missing when the server sent none. */
  res: Reply | undefined;
  statusCode: number;
}

/** How a failed request of a query cache ends. */
export interface BaseQueryError {
  error: { status?: number; data: string };
}
