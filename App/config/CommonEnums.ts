export const LINK_TYPE = { PHONE: 'PHONE', WEB: 'WEB', MAIL: 'MAIL' } as const;
export type LinkType = (typeof LINK_TYPE)[keyof typeof LINK_TYPE];

/** Icon fonts. `Custom` is the app's own. */
export const ICON_TYPES = {
  AntDesign: 'AntDesign',
  Ionicons: 'Ionicons',
  FontAwesome: 'FontAwesome',
  FontAwesome5: 'FontAwesome5',
  SimpleLineIcons: 'SimpleLineIcons',
  MaterialIcons: 'MaterialIcons',
  MaterialCommunityIcons: 'MaterialCommunityIcons',
  Entypo: 'Entypo',
  EvilIcons: 'EvilIcons',
  FeatherIcons: 'FeatherIcons',
  Octicons: 'Octicons',
  Fontisto: 'Fontisto',
  Custom: 'custom',
} as const;
export type IconFont = (typeof ICON_TYPES)[keyof typeof ICON_TYPES];

export const FlashMessageType = {
  NONE: 'none',
  INFO: 'info',
  DANGER: 'danger',
  DEFAULT: 'default',
  SUCCESS: 'success',
  WARNING: 'warning',
} as const;
export type FlashMessageSeverity = (typeof FlashMessageType)[keyof typeof FlashMessageType];

export const API_METHODS = { GET: 'get', POST: 'post', PATCH: 'patch', PUT: 'put', DELETE: 'delete' } as const;
export type HttpMethod = (typeof API_METHODS)[keyof typeof API_METHODS];

export const CACHE_TAGS = {
  OFFERS: 'offers',
  PREVIEW_OFFER: 'previewOffer',
  LIST: 'list',
  OFFER: 'user',
  MY_OFFERS: 'myOffers',
  REDEMPTION_DATA: 'redemptionData',
} as const;
/** Type of an RTK Query cache tag. `LIST` isn't a type: it is the id of the tag that stands for a whole list. */
export type CacheTagType = Exclude<(typeof CACHE_TAGS)[keyof typeof CACHE_TAGS], 'list'>;

export const CACHE_IDS = { MY_ADS: 'myAds' } as const;

/** Month names for external code. The app uses the `MONTHS` in `VehiclesConstants.ts`, which are also in Arabic. */
export const MONTHS = [
  'January',
  'February',
  'March',
  'April',
  'May',
  'June',
  'July',
  'August',
  'September',
  'October',
  'November',
  'December',
] as const;

/** Kinds of ad lists, as passed in `listingName`. */
export const ENUM_USER_AD_LISTING = {
  ACTIVE: 'active',
  DRAFT: 'draft',
  ARCHIVE: 'archive',
  FAVOURITE: 'favourite',
  SELLER: 'seller',
} as const;
export type AdListKind = (typeof ENUM_USER_AD_LISTING)[keyof typeof ENUM_USER_AD_LISTING];

/** Sections of the user's ad lists in display order, one for each back end; `D8` is the main site. */
export const ENUM_USER_AD_SECTION_KEY = {
  PROPERTIES: 'Properties',
  Car: 'Cars',
  D8: 'Other',
  ZELLORA_REWARDS: 'Zellora Rewards',
} as const;
export type AdSectionKey = (typeof ENUM_USER_AD_SECTION_KEY)[keyof typeof ENUM_USER_AD_SECTION_KEY];

/** Ids of back ends in requests to the shared service, which handles payments and analytics for them. */
export const NEXT_VERTICALS = { VEHICLES: 1, PROPERTIES: 2, REWARDS: 11 } as const;
export type VerticalId = (typeof NEXT_VERTICALS)[keyof typeof NEXT_VERTICALS];

export const ANALYTIC_TYPE = { VIEW_BANNER_IMPRESSION: 7, LEAD: 8 } as const;
export type AnalyticsEventType = (typeof ANALYTIC_TYPE)[keyof typeof ANALYTIC_TYPE];

export const ANALYTICS_LEAD = {
  CALL_REVEAL: 'call_reveal',
  WHATSAPP_REVEAL: 'whatsapp_reveal',
  SMS_REVEAL: 'sms_reveal',
  CALL_CLICK: 'call_click',
  WHATSAPP_CLICK: 'whatsapp_click',
  SMS_CLICK: 'sms_click',
  SHARED_CLICK: 'shared_click',
  FAVORITE_CLICK: 'favorite_click',
} as const;
export type AnalyticsLeadType = (typeof ANALYTICS_LEAD)[keyof typeof ANALYTICS_LEAD];

export const SLICES_NAME = { HOME_ITEM_SLICE: 'homeAdItems', HOME_SECTION_ITEM_SLICE: 'homeSectionItems' } as const;

export const QUERY_ENDPOINTS = {
  GET_CATEGORIES_DATA: 'getCategoriesData',
  GET_HOME_FEATURED_ADS: 'getHomeFeaturedAds',
  GET_SUBSCRIPTIONS: 'getSubscriptions',
  NEXT_ANALYTICS: 'callAnalytics',
  REGISTER_DEVICE: 'registerDevice',
  GET_CONFIG_SETTINGS: 'getConfigSettings',
} as const;
