export const NAVIGATION_SCREENS = {
  // Screens of the root stack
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

  // Bottom tabs
  homeStack: 'HomeStack',
  browse: 'Browse',
  myAds: 'MyAds',
  sell: 'Sell',
  ads: 'Ads',
  more: 'More',

  // Screens of the tabs Home, Browse and More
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

  // Tabs of My Ads
  activeAdScreen: 'ActiveAdScreen',
  draftAdScreen: 'DraftAdScreen',
  archiveAdScreen: 'ArchiveAdScreen',

  // Screens of the sell flow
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
  id: number;
  /** A key in the i18n namespace "bottomTabs". */
  label: string;
  /** Name of the icon without its suffix "-active" or "-Inactive". */
  icon: string;
};

/** The buttons of the tab bar, keyed by route name. The tab "MyAds" has no button. */
export const BOTTOM_TAB = {
  HomeStack: { id: 0, label: 'home', icon: 'home' },
  Browse: { id: 1, label: 'browse', icon: 'browse' },
  Sell: { id: 2, label: 'createAd', icon: 'sell' },
  Ads: { id: 3, label: 'ads', icon: 'ads' },
  More: { id: 4, label: 'more', icon: 'more' },
} as const satisfies Partial<Record<RouteName, BottomTabEntry>>;

/** Maps the `activeTab` of a link or notification to the tab of My Ads that it opens. */
export const ADS_SCREEN_LINK = {
  Active: 'ActiveAdScreen',
  Archive: 'ArchiveAdScreen',
  Draft: 'DraftAdScreen',
} as const satisfies Record<string, RouteName>;

/** Keys in the secure storage for the credentials of password and biometric sign-in. */
export const KeychainService = { CODE: 'CODE', FINGERPRINT: 'FINGERPRINT' } as const;
