import type { NavigatorScreenParams } from '@react-navigation/native';
import type { StackScreenProps } from '@react-navigation/stack';
import type { OfferDetailRecord } from '@rewards/forStore';
import type { AdDetailParams } from '@/components/hooks/useAdNavigation';
import type { BackEndId } from '@/config/BackEnds';
import type { AdListKind, AdSectionKey } from '@/config/CommonEnums';
import type { ADS_SCREEN_LINK, RouteName } from '@/config/RouteConstants';
import type { FormValues, SelectedOption } from '@/forms/formSpec';
import type { AdDetailRecord } from '@/services/records/adDetails';
import type { FilterOption } from '@/services/records/options';
import type { FormFile } from '@/services/records/posting';
import type { Id } from '@/services/records/schema';
import type { AdPayload } from '@/store/posting/payload';
import type { SearchValues } from '@/store/search/searchValues';
import type { AnalyticsEventParams } from '@/utils/analytics';

export type WebScreenParams = { externalUrl?: string; title?: string };

/** Screens for signed-in users. If a visitor opens one, the app shows the sign-in first. */
export type ProtectedRouteName = 'RewardsHistoryScreen' | (typeof ADS_SCREEN_LINK)[keyof typeof ADS_SCREEN_LINK];
/**
 * Parameters of the routes that only redirect to other screens. They come from links, so their values may be invalid.
 */
export type RedirectRouteParams = { activeTab?: string; nextScreen?: string };

type SearchParams = {
  searchValues?: SearchValues | '';
  categoryName?: string;
  globalSearch?: boolean;
  openKeyboard?: true;
};
export type FilterScreenParams = {
  searchValues: SearchValues;
  isGlobalSearch?: boolean;
  /**
   * The search screen that receives the new `searchValues`. `source` is the key of its route, and `target` the key of
   * its navigator.
   */
  opener: { source: string; target: string };
};
type SubCategoryParams = {
  categoryId: number;
  categoryName?: string;
  /** Path of sub-categories, from the first level to the open one. */
  subCategoryId?: readonly number[];
  subCategoryName?: readonly string[];
  /** Hides the banner and the featured ads. */
  hideTopRow?: boolean;
};
/** Parameters that all screens of the sell flow share. `editId` is set if an existing ad is being edited. */
export type CreateAdParams = {
  categoryId?: Id;
  categoryName?: string;
  subcategoryId?: readonly Id[];
  subcategoryName?: readonly string[];
  editId?: Id;
  zelNextCategory?: BackEndId;
  isDraft?: boolean;
  unpublished?: boolean;
};
/** Results that other screens return to the form screen, as its route parameters. */
type FormResults = {
  /** New values, keyed by field name. `null` clears a field. */
  value?: FormValues;
  imageArray?: readonly FormFile[];
  /** When the user last saved the pictures. */
  imageDate?: number;
};
/** Parameters of the option list that a form row opens. */
export type FormOptionListParams = {
  /** Name of the form field. */
  key: string;
  options: readonly FilterOption[];
  isMulti?: boolean;
  selectedValues?: readonly SelectedOption[];
  /** Whether the result contains the complete options instead of only their IDs. */
  returnObj?: boolean;
  /** Set by the mortgage calculator on an ad's page, which needs `{ id, name }` as the result. */
  fromDetail?: boolean;
  titleLabel?: string;
  mandatoryOption?: boolean;
  /** The next three flags determine which address fields the location screens show. */
  isProperties?: boolean;
  isInternationalProperty?: boolean;
  additionalInfo?: boolean;
  selectedCountryId?: Id;
};
/** A field of an address, such as the zone, with its value. Forms and map screens exchange lists of them. */
export type LocationFieldValue = Partial<Omit<SelectedOption, 'value'>> & { value?: Id | boolean };
type LocationParams = Omit<FormOptionListParams, 'selectedValues'> & {
  selectedValues?: readonly LocationFieldValue[];
  zelNextCategory?: BackEndId;
};
type OptionListParams = {
  options: readonly FilterOption[];
  key: string;
  isMulti?: boolean;
  selectedValues?: readonly FilterOption[];
};
/** The seller whose ads a list shows. If `sellerAdsList` isn't set, the list shows the user's own ads. */
export type SellerAdsQuery = {
  sellerId?: Id;
  sellerDrupalId?: Id;
  sellerAdsList?: boolean;
  companyUserId?: Id;
  sellerName?: string;
};
export type SellerDetails = {
  name?: string;
  username?: string;
  phone: string;
  email: string;
  createdDate: string;
  picture?: string;
  uid?: string;
  drupalUid?: string;
  subscription?: string;
  subscription_type?: string;
  companyUserId?: Id;
};
type CountryParams = { countryId?: Id };

/** The parameters of each route. Routes that aren't listed have none. */
type ParamsByRoute = {
  Ads: RedirectRouteParams | undefined;
  Rewards: RedirectRouteParams | undefined;

  SignIn: { previousScreen?: ProtectedRouteName } | undefined;
  SignUpScreen: CountryParams | undefined;
  EditProfile: CountryParams | undefined;
  CountryPicker: CountryParams | undefined;
  VerificationScreen: { userData: { phone: string }; isVerifying?: boolean };
  WebScreen: WebScreenParams | undefined;

  DetailedScreen: Omit<AdDetailParams, 'id'> & { id: Id };
  SellerDetailScreen: {
    sellerDetails: SellerDetails;
    itemId: string;
    itemType?: string;
    zelNextCategory?: BackEndId;
  };
  ContactSellerScreen: {
    email?: string;
    phone?: string;
    isJob?: boolean;
    sellerId?: Id;
    itemId?: Id;
    itemType?: string;
  };
  LocationMap: {
    coordinates?: { lat: Id; lng: Id };
    /** The parts of the address that is shown below the map, each with the name of its form field. */
    locationDetails?: readonly Pick<LocationFieldValue, 'field' | 'value'>[];
    isInternationalProperty?: boolean;
    additionalInfo?: boolean;
  };

  SubCategoryScreen: SubCategoryParams;
  SearchScreen: SearchParams | undefined;
  FilterScreen: FilterScreenParams;
  FilterOptionListScreen: Omit<OptionListParams, 'selectedValues'> & {
    headerTitle?: string;
    /** Whether `selectedValues` contains the IDs or the names of the options. */
    valueKey?: 'id' | 'name';
    selectedValues?: readonly Id[];
  };

  MyAdsListScreen: {
    sectionName: AdSectionKey;
    listingName?: AdListKind;
    categoryId?: Id;
    searchValues?: SellerAdsQuery;
  };
  PackageListScreen: {
    adDetail: {
      adId: Id;
      type?: string;
      isPublish?: boolean;
      zelNextCategory?: BackEndId;
      publishedDate?: string;
    };
    analyticsData?: AnalyticsEventParams;
    backRoute?: string;
    isJob?: boolean;
    close?: boolean;
  };
  PackageWebView:
    | {
        isPublish?: boolean;
        analyticsData?: AnalyticsEventParams;
        nid?: Id;
        zelNextCategory?: BackEndId;
        fromSubscription?: true;
      }
    | undefined;

  CreateAdScreen: (CreateAdParams & FormResults) | undefined;
  SellSubCategoryScreen: {
    categoryId: Id;
    categoryName?: string;
    /** The selected sub-categories, from the first level down. */
    subCategoryId?: readonly Id[];
    subCategoryName?: readonly string[];
  };
  /** `itemDetail` is the ad as the preview shows it, and `previewData` the payload for posting it. */
  PreviewAdScreen:
    | { itemDetail: Exclude<AdDetailRecord, { zelNextCategory: 'rewards' }>; previewData: AdPayload }
    | { offer: OfferDetailRecord; publishOffer: () => Promise<unknown> }
    | undefined;
  ImagePreviewScreen: {
    categoryId?: Id;
    imageArray: readonly FormFile[];
    subcategoryName?: readonly string[];
    index?: number;
  };
  FormOptionListScreen: FormOptionListParams;
  FormSubCategoryListScreen: {
    index?: number;
    categoryId: Id;
    categoryName?: string;
    /** The selected sub-categories, from the first level down. */
    subCategoryId?: readonly Id[];
    subCategoryName?: readonly string[];
    fieldName?: string;
    isFilter?: boolean;
    shouldCallApi?: boolean;
  };
  LocationPickerScreen: LocationParams;
  /**
   * `skipPrev` is set after the user has selected the location from a list. The sheet for the rest of the address then
   * opens automatically.
   */
  LocationSelection: LocationParams & { skipPrev?: boolean };

  RewardReviewFormScreen: { offerId: number; onReviewSuccess?: () => void };
  RewardReviewListScreen: { offerId: number };
  GiftOfferForm: { offerId: number; redeemOfferId?: number; onGiftOfferSuccess?: () => void };
  SubscriptionScreen:
    | { subscriptionTypeIdArray?: readonly Id[]; isSubscriptionExpired?: boolean; rewardPoints?: number }
    | undefined;
};

type Screens = { [Name in RouteName]: Name extends keyof ParamsByRoute ? ParamsByRoute[Name] : undefined };
type NestedParams<Name extends RouteName> = NavigatorScreenParams<Pick<Screens, Name>> | undefined;

type Tabs = Pick<Screens, 'Sell' | 'Ads'> & {
  HomeStack: NestedParams<'HomeScreen' | 'HomeSections' | 'SubCategoryScreen' | 'SearchScreen'>;
  Browse: NestedParams<'BrowseCategoryScreen' | 'SubCategoryScreen' | 'SearchScreen'>;
  MyAds: NestedParams<'ActiveAdScreen' | 'DraftAdScreen' | 'ArchiveAdScreen'>;
  More: NestedParams<'MoreScreen' | 'FavoriteScreen' | 'AccountManageScreen' | 'SettingScreen'>;
};
type Stacks = {
  Home: NavigatorScreenParams<Tabs> | undefined;
  SearchStack: NestedParams<'SearchScreen' | 'CategoryScreen'>;
  SellStack: (CreateAdParams & Partial<NavigatorScreenParams<SellScreens>>) | undefined;
};
type SellScreens = Pick<
  Screens,
  | 'SellCategoryScreen'
  | 'SellSubCategoryScreen'
  | 'CreateAdScreen'
  | 'PreviewAdScreen'
  | 'ImagePreviewScreen'
  | 'LocationPickerScreen'
  | 'LocationSelection'
>;

export type RootStackParams = Omit<Screens, keyof Tabs | keyof Stacks> &
  Tabs &
  Stacks & {
    /** Screen with all UI components. It only exists in development builds. */
    Gallery: undefined;
  };

/** Props of a screen: `function WebScreen({ route, navigation }: ScreenProps<'WebScreen'>)`. */
export type ScreenProps<Name extends keyof RootStackParams> = StackScreenProps<RootStackParams, Name>;

declare global {
  namespace ReactNavigation {
    interface RootParamList extends RootStackParams {}
  }
}
