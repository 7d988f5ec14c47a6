import { combineReducers } from '@reduxjs/toolkit';
import { OffersApi } from '@rewards/forStore';
import { SharedApi } from '@/services/SharedApi';
import { AdsDetailReducer } from './adDetail/slice';
import { AdOptionListReducer } from './adOptions/slice';
import { ReportAdPostReducer } from './adReport/slice';
import { ZelAnalyticsReducer } from './analytics/slice';
import { AuthReducer } from './auth/slice';
import { CategoryReducer, SubCategoryReducer } from './categories/slice';
import { CoordinatesReducer } from './coordinates/slice';
import { FavoriteReducer } from './favourites/slice';
import { HomeAdItemReducer, HomeSectionItemReducer } from './home/slice';
import { UserActiveAdReducer, UserAdListReducer, UserDraftAdReducer, UserHistoryAdReducer } from './myAds/slice';
import { OwnerAdReducer } from './ownerAd/slice';
import { PackagesReducer } from './packages/slice';
import { AdPostingReducer, ClassifiedCreateReducer, PropertiesAgentReducer } from './posting/slice';
import { ProfileImageUploadingReducer } from './profileImage/slice';
import { SetPushTokensReducer } from './pushTokens/slice';
import { SearchItemsReducer } from './search/slice';
import { SearchHistoryReducer } from './searchHistory/slice';
import { SellerActiveAdReducer } from './sellerAds/slice';
import { RegistrationReducer, ResendSmsVerificationReducer, SmsVerificationReducer } from './signUp/slice';

export const RootReducers = combineReducers({
  auth: AuthReducer,
  coordinates: CoordinatesReducer,
  setPushTokens: SetPushTokensReducer,
  ownerAd: OwnerAdReducer,
  packages: PackagesReducer,
  adPosting: AdPostingReducer,
  categoryData: CategoryReducer,
  adReport: ReportAdPostReducer,
  itemsDetail: AdsDetailReducer,
  sellerActiveAds: SellerActiveAdReducer,
  favouriteItems: FavoriteReducer,
  searchHistory: SearchHistoryReducer,
  searchItems: SearchItemsReducer,
  optionsList: AdOptionListReducer,
  registrationData: RegistrationReducer,
  smsVerification: SmsVerificationReducer,
  resendSmsVerification: ResendSmsVerificationReducer,
  userAdList: UserAdListReducer,
  userActiveAds: UserActiveAdReducer,
  subCategoryFeatured: SubCategoryReducer,
  classifiedCreate: ClassifiedCreateReducer,
  userHistoryAds: UserHistoryAdReducer,
  profileImageUpload: ProfileImageUploadingReducer,
  userDraftAds: UserDraftAdReducer,
  propertiesAgent: PropertiesAgentReducer,
  zelAnalytics: ZelAnalyticsReducer,
  homeAdItems: HomeAdItemReducer,
  homeSectionItems: HomeSectionItemReducer,
  [SharedApi.reducerPath]: SharedApi.reducer,
  [OffersApi.reducerPath]: OffersApi.reducer,
});

export type RootState = ReturnType<typeof RootReducers>;
