import type { NavigatorScreenParams } from '@react-navigation/native';
import type { StackScreenProps } from '@react-navigation/stack';
import type { OfferDetailRecord } from '@rewards/forStore';
import type { AdDetailParams } from '@/components/hooks/useAdNavigation';
import type { BackEnd } from '@/config/BackEnds';
import type { AdSectionKey, ListingName } from '@/config/CommonEnums';
import type { ADS_SCREEN_LINK, RouteName } from '@/config/RouteConstants';
import type { FormValues, PickedOption } from '@/forms/formSpec';
import type { AdDetailRecord } from '@/services/records/adDetails';
import type { FilterOption } from '@/services/records/options';
import type { FormFile } from '@/services/records/posting';
import type { Id } from '@/services/records/readers';
import type { AdPayload } from '@/store/posting/payload';
import type { SearchValues } from '@/store/search/searchValues';
import type { AnalyticsData } from '@/utils/analytics';

export type WebScreenParams = { externalUrl?: string; title?: string };

/** Where the sign-in leads that was asked for on the way. */
export type AfterSignIn = 'RewardsHistoryScreen' | (typeof ADS_SCREEN_LINK)[keyof typeof ADS_SCREEN_LINK];
/** What a link asks the redirecting routes for; it comes from outside, so it may be any text. */
export type RedirectParams = { activeTab?: string; nextScreen?: string };

type SearchParams = {
  searchValues?: SearchValues | '';
  categoryName?: string;
  globalSearch?: boolean;
  openKeyboard?: true;
};
export type FilterParams = {
  searchValues: SearchValues;
  isGlobalSearch?: boolean;
  /** The search that is filtered, which stands in a navigator of its own. */
  opener: { source: string; target: string };
};
type SubCategoryParams = {
  categoryId: number;
  categoryName?: string;
  /** From the first sub-category to the open one, by id and by name. */
  subCategoryId?: readonly number[];
  subCategoryName?: readonly string[];
  /** Leaves out the banner and the featured ads. */
  hideTopRow?: boolean;
};
/** What the sell flow notes on its own route; an ad that is edited is named by `editId`. */
export type CreateAdParams = {
  categoryId?: Id;
  categoryName?: string;
  /** From the first sub-category to the chosen one. */
  subcategoryId?: readonly Id[];
  subcategoryName?: readonly string[];
  editId?: Id;
  /** The back end that serves the edited ad. */
  zelNextCategory?: BackEnd;
  isDraft?: boolean;
  unpublished?: boolean;
};
/** What a screen that a form has opened writes on the form's route when it is done. */
type FormAnswers = {
  /** New values by field; null takes a choice back. */
  value?: FormValues;
  /** The pictures, and when they were looked through. */
  imageArray?: readonly FormFile[];
  imageDate?: number;
};
/** What a row of a form gives the screen that it opens. */
export type FormOptionListParams = {
  /** The field. */
  key: string;
  options: readonly FilterOption[];
  isMulti?: boolean;
  selectedValues?: readonly PickedOption[];
  /** Wants whole entries, not bare ids. */
  returnObj?: boolean;
  /** Wants the one choice as `id` and `name`. */
  fromDetail?: boolean;
  titleLabel?: string;
  /** Nothing chosen is no answer. */
  mandatoryOption?: boolean;
  /** Which fields a place has. */
  isProperties?: boolean;
  isInternationalProperty?: boolean;
  additionalInfo?: boolean;
  selectedCountryId?: Id;
};
/** A part of a place, as forms hand it to the map and get it shown. */
export type PlaceEntry = Partial<Omit<PickedOption, 'value'>> & { value?: Id | boolean };
type PlaceParams = Omit<FormOptionListParams, 'selectedValues'> & {
  selectedValues?: readonly PlaceEntry[];
  zelNextCategory?: BackEnd;
};
type OptionListParams = {
  options: readonly FilterOption[];
  key: string;
  isMulti?: boolean;
  selectedValues?: readonly FilterOption[];
};
/** Whose ads a see-all list shows; without it, the user's own. */
export type SellerDescriptor = {
  sellerId?: Id;
  sellerDrupalId?: Id;
  sellerAdsList?: boolean;
  companyUserId?: Id;
  sellerName?: string;
};
/** The seller as the page of their ads takes them. */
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
type CountryChoice = { countryId?: Id };

/** What the screens are given. One that is not named here takes nothing. */
type Given = {
  Ads: RedirectParams | undefined;
  Rewards: RedirectParams | undefined;

  SignIn: { previousScreen?: AfterSignIn } | undefined;
  SignUpScreen: CountryChoice | undefined;
  EditProfile: CountryChoice | undefined;
  CountryPicker: CountryChoice | undefined;
  VerificationScreen: { userData: { phone: string }; isVerifying?: boolean };
  WebScreen: WebScreenParams | undefined;

  DetailedScreen: Omit<AdDetailParams, 'id'> & { id: Id };
  SellerDetailScreen: {
    sellerDetails: SellerDetails;
    itemId: string;
    itemType?: string;
    zelNextCategory?: BackEnd;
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
    /** What the panel says, by the names of the form's fields. */
    locationDetails?: readonly Pick<PlaceEntry, 'field' | 'value'>[];
    isInternationalProperty?: boolean;
    additionalInfo?: boolean;
  };

  SubCategoryScreen: SubCategoryParams;
  SearchScreen: SearchParams | undefined;
  FilterScreen: FilterParams;
  FilterOptionListScreen: Omit<OptionListParams, 'selectedValues'> & {
    headerTitle?: string;
    /** Which member of an option is its value, and the values chosen so far. */
    valueKey?: 'id' | 'name';
    selectedValues?: readonly Id[];
  };

  MyAdsListScreen: {
    sectionName: AdSectionKey;
    listingName?: ListingName;
    categoryId?: Id;
    searchValues?: SellerDescriptor;
  };
  PackageListScreen: {
    adDetail: {
      adId: Id;
      type?: string;
      isPublish?: boolean;
      zelNextCategory?: BackEnd;
      publishedDate?: string;
    };
    analyticsData?: AnalyticsData;
    backRoute?: string;
    isJob?: boolean;
    close?: boolean;
  };
  PackageWebView:
    | {
        isPublish?: boolean;
        analyticsData?: AnalyticsData;
        nid?: Id;
        zelNextCategory?: BackEnd;
        fromSubscription?: true;
      }
    | undefined;

  CreateAdScreen: (CreateAdParams & FormAnswers) | undefined;
  SellSubCategoryScreen: {
    categoryId: Id;
    categoryName?: string;
    /** The levels chosen so far, the outermost first. */
    subCategoryId?: readonly Id[];
    subCategoryName?: readonly string[];
  };
  /** The ad as its page takes it, and as its back end does. */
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
    /** The levels chosen so far, the outermost first. */
    subCategoryId?: readonly Id[];
    subCategoryName?: readonly string[];
    fieldName?: string;
    isFilter?: boolean;
    shouldCallApi?: boolean;
  };
  LocationPickerScreen: PlaceParams;
  /** `skipPrev`: the place has just been picked, and is to be refined. */
  LocationSelection: PlaceParams & { skipPrev?: boolean };

  RewardReviewFormScreen: { offerId: number; onReviewSuccess?: () => void };
  RewardReviewListScreen: { offerId: number };
  GiftOfferForm: { offerId: number; redeemOfferId?: number; onGiftOfferSuccess?: () => void };
  SubscriptionScreen:
    | { subscriptionTypeIdArray?: readonly Id[]; isSubscriptionExpired?: boolean; rewardPoints?: number }
    | undefined;
};

type Screens = { [Name in RouteName]: Name extends keyof Given ? Given[Name] : undefined };
type Inside<Name extends RouteName> = NavigatorScreenParams<Pick<Screens, Name>> | undefined;

type Tabs = Pick<Screens, 'Sell' | 'Ads'> & {
  HomeStack: Inside<'HomeScreen' | 'HomeSections' | 'SubCategoryScreen' | 'SearchScreen'>;
  Browse: Inside<'BrowseCategoryScreen' | 'SubCategoryScreen' | 'SearchScreen'>;
  MyAds: Inside<'ActiveAdScreen' | 'DraftAdScreen' | 'ArchiveAdScreen'>;
  More: Inside<'MoreScreen' | 'FavoriteScreen' | 'AccountManageScreen' | 'SettingScreen'>;
};
type Stacks = {
  Home: NavigatorScreenParams<Tabs> | undefined;
  SearchStack: Inside<'SearchScreen' | 'CategoryScreen'>;
  /** The screens of the sell flow note the chosen category here, next to the screen that is open. */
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

/** The parameters of every route, in one table. */
export type RootStackParams = Omit<Screens, keyof Tabs | keyof Stacks> &
  Tabs &
  Stacks & {
    /** The kit on one page, in development builds. */
    Gallery: undefined;
  };

/** `function WebScreen({ route, navigation }: ScreenProps<'WebScreen'>)` */
export type ScreenProps<Name extends keyof RootStackParams> = StackScreenProps<RootStackParams, Name>;

declare global {
  namespace ReactNavigation {
    interface RootParamList extends RootStackParams {}
  }
}
