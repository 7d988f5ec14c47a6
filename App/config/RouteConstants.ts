/** Every route by its key; `locationPicker` alone has a name that is not the key. */
export const NAVIGATION_SCREENS = {
  // The root stack
  splash: 'Splash',
  home: 'Home',
  signUpScreen: 'SignUpScreen',
  editProfile: 'EditProfile',
  detailedScreen: 'DetailedScreen',
  filterOptionListScreen: 'FilterOptionListScreen',
  sellerDetailScreen: 'SellerDetailScreen',
  rewardReviewFormScreen: 'RewardReviewFormScreen',
  rewardReviewListScreen: 'RewardReviewListScreen',
  giftOfferForm: 'GiftOfferForm',
  myAdsListScreen: 'MyAdsListScreen',
  packageListScreen: 'PackageListScreen',
  profileScreen: 'ProfileScreen',
  rewardsHistoryScreen: 'RewardsHistoryScreen',
  webScreen: 'WebScreen',
  locationMap: 'LocationMap',
  contactSellerScreen: 'ContactSellerScreen',
  verificationScreen: 'VerificationScreen',
  countryPicker: 'CountryPicker',
  packageWebView: 'PackageWebView',
  sellStack: 'SellStack',
  searchStack: 'SearchStack',
  signIn: 'SignIn',
  filterScreen: 'FilterScreen',
  rewards: 'Rewards',
  subscriptionScreen: 'SubscriptionScreen',
  formSubCategoryListScreen: 'FormSubCategoryListScreen',
  formOptionListScreen: 'FormOptionListScreen',

  // The bottom tabs
  homeStack: 'HomeStack',
  browse: 'Browse',
  myAds: 'MyAds',
  sell: 'Sell',
  ads: 'Ads',
  more: 'More',

  // Home, browse, search and more
  homeScreen: 'HomeScreen',
  homeSections: 'HomeSections',
  subCategoryScreen: 'SubCategoryScreen',
  searchScreen: 'SearchScreen',
  browseCategoryScreen: 'BrowseCategoryScreen',
  categoryScreen: 'CategoryScreen',
  moreScreen: 'MoreScreen',
  favoriteScreen: 'FavoriteScreen',
  accountManageScreen: 'AccountManageScreen',
  settingScreen: 'SettingScreen',

  // The tabs of the user's own ads
  activeAdScreen: 'ActiveAdScreen',
  draftAdScreen: 'DraftAdScreen',
  archiveAdScreen: 'ArchiveAdScreen',

  // Posting an ad
  sellCategoryScreen: 'SellCategoryScreen',
  sellSubCategoryScreen: 'SellSubCategoryScreen',
  createAdScreen: 'CreateAdScreen',
  previewAdScreen: 'PreviewAdScreen',
  imagePreviewScreen: 'ImagePreviewScreen',
  locationPicker: 'LocationPickerScreen',
  locationSelection: 'LocationSelection',
} as const;

export type RouteName = (typeof NAVIGATION_SCREENS)[keyof typeof NAVIGATION_SCREENS];

export type BottomTabEntry = {
  /** The place among the drawn tabs. */
  id: number;
  /** A key of the texts "bottomTabs". */
  label: string;
  /** The glyph's name up to "-active" and "-Inactive". */
  icon: string;
};

/** The tabs that are drawn, by route name; "MyAds" is a tab that is not. */
export const BOTTOM_TAB = {
  HomeStack: { id: 0, label: 'home', icon: 'home' },
  Browse: { id: 1, label: 'browse', icon: 'browse' },
  Sell: { id: 2, label: 'createAd', icon: 'sell' },
  Ads: { id: 3, label: 'ads', icon: 'ads' },
  More: { id: 4, label: 'more', icon: 'more' },
} as const satisfies Partial<Record<RouteName, BottomTabEntry>>;

/** The `activeTab` of a link or notification, and the tab that it opens. */
export const ADS_SCREEN_LINK = {
  Active: 'ActiveAdScreen',
  Archive: 'ArchiveAdScreen',
  Draft: 'DraftAdScreen',
} as const satisfies Record<string, RouteName>;

/** The entries of the secure credential store that hold the sign-in. */
export const KeychainService = { CODE: 'CODE', FINGERPRINT: 'FINGERPRINT' } as const;
