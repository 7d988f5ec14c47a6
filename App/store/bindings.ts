import { all } from 'typed-redux-saga';
import { IAdDetailTypes } from './adDetail/slice';
import {
  getCarsItemsDetail,
  getDraftDetail,
  getItemsDetail,
  getJobDetail,
  getJobSeekerDetail,
  getPropertiesItemsDetail,
  getPropertiesPreviewDetail,
} from './adDetail/tasks';
import { AdOptionsTypes } from './adOptions/slice';
import {
  getPropertiesFilterOrders,
  getShowroomValueList,
  getZelNextModelTrims,
  getZelNextModelTrimsByName,
} from './adOptions/tasks';
import { ReportAdPostType } from './adReport/slice';
import { blockUser, reportAdPost, reportUser } from './adReport/tasks';
import { ZelAnalyticsTypes } from './analytics/slice';
import { postZelAnalytics } from './analytics/tasks';
import {
  accountClose,
  getNotificationSettingRequest,
  updateNotificationSettingRequest,
  updateUserRequest,
} from './auth/account';
import { forgetPassword, login } from './auth/signIn';
import { AuthTypes } from './auth/slice';
import { logout, profileDetail, refreshTokenRequest } from './auth/tasks';
import { getJobSubCategoryFeatured, getSubCategoryFeatured } from './categories/featuredTasks';
import { CategoryTypes, SubCategoryFeaturedTypes } from './categories/slice';
import { getCategory, getJobSubCategory, getShowroomsListing, getSubCategory } from './categories/tasks';
import { CoordinatesTypes } from './coordinates/slice';
import { getCoordinates, getPropertiesCoordinates } from './coordinates/tasks';
import { FavoriteTypes } from './favourites/slice';
import {
  deleteFavoritesItemRequest,
  getFavoritesCountRequest,
  sendFavoriteItemRequest,
  updateFavoritesItemRequest,
} from './favourites/tasks';
import { getProfileAdsList } from './myAds/pageTask';
import { UserActiveAdTypes, UserAdsListTypes, UserDraftAdTypes, UserHistoryAdTypes } from './myAds/slice';
import {
  getProfileActiveAdsMainList,
  getProfileHistoryAdsMainList,
  getProfileUnpublishedAdsMainList,
  initialAdsListsLoading,
} from './myAds/tasks';
import { OwnerAdTypes } from './ownerAd/slice';
import {
  adActionRequest,
  deleteAdRequest,
  promoteSubscriberAdRequest,
  publishSubscriberAdRequest,
  refreshAdRequest,
} from './ownerAd/tasks';
import { PackagesTypes } from './packages/slice';
import { followPayment, getPackages, packageBuy, restorePackages } from './packages/tasks';
import { checkClassifiedCreateStatus, propertiesAgentUpdateContact } from './posting/permissionTasks';
import { AdPostingTypes, ClassifiedCreateTypes, PropertiesAgentType } from './posting/slice';
import { adImageUpload } from './posting/tasks';
import { ProfileImageTypes } from './profileImage/slice';
import { profileImageUpload } from './profileImage/tasks';
import { SetPushTokensTypes } from './pushTokens/slice';
import { setPushTokensSaga } from './pushTokens/tasks';
import { SearchItemsType } from './search/slice';
import { getSearchAdItemsList, getSearchJobAdItemsList, getSearchJobSeekerList } from './search/tasks';
import { SearchHistoryTypes } from './searchHistory/slice';
import { addSearchHistory } from './searchHistory/tasks';
import { SellerActiveAdTypes } from './sellerAds/slice';
import { getSellerActiveAdsMainList } from './sellerAds/tasks';
import { RegistrationType, ResendSmsVerificationType, SmsVerificationType } from './signUp/slice';
import { registrationUser, resendSmsVerification, smsVerification } from './signUp/tasks';
import { type Binding, bind, startTasks } from './startTasks';
import { StartupTypes } from './startup/slice';
import { startup } from './startup/tasks';

/** The saga that handles each request. `sagaRules` defines when a running saga is cancelled. */
const bindings: Binding[] = [
  bind(StartupTypes.STARTUP, startup),

  bind(AuthTypes.LOGIN_REQUEST, login),
  bind(AuthTypes.LOGOUT_REQUEST, logout),
  bind(AuthTypes.PASSWORD_REQ, forgetPassword),
  bind(AuthTypes.USER_DETAIL_REQUEST, profileDetail),
  bind(AuthTypes.UPDATE_PROFILE_REQUEST, updateUserRequest),
  bind(AuthTypes.CLOSE_ACCOUNT_REQUEST, accountClose),
  bind(AuthTypes.GET_NOTIFICATION_SETTING_REQUEST, getNotificationSettingRequest),
  bind(AuthTypes.UPDATE_NOTIFICATION_SETTING_REQUEST, updateNotificationSettingRequest),
  bind(AuthTypes.REFRESH_TOKEN_REQUEST, refreshTokenRequest),
  bind(RegistrationType.SEND_REGISTRATION_REQUEST, registrationUser),
  bind(SmsVerificationType.SMS_VERIFICATION_REQUEST, smsVerification),
  bind(ResendSmsVerificationType.RESEND_SMS_VERIFICATION_REQUEST, resendSmsVerification),
  bind(ProfileImageTypes.UPLOAD_FILE, profileImageUpload),
  bind(SetPushTokensTypes.SET_PUSH_TOKENS_REQUEST, setPushTokensSaga),

  bind(CategoryTypes.GET_CATEGORIES, getCategory),
  bind(CategoryTypes.GET_SUB_CATEGORY, getSubCategory),
  bind(CategoryTypes.GET_SHOWROOMS, getShowroomsListing),
  bind(CategoryTypes.GET_JOB_SUB_CATEGORY, getJobSubCategory),
  bind(SubCategoryFeaturedTypes.GET_SUB_CATEGORY_FEATURED, getSubCategoryFeatured),
  bind(SubCategoryFeaturedTypes.GET_JOB_SUB_CATEGORY_FEATURED, getJobSubCategoryFeatured),

  bind(AdOptionsTypes.GET_ZEL_NEXT_CAR_OPTIONS_REQUEST, getZelNextModelTrims),
  bind(AdOptionsTypes.GET_ZEL_NEXT_CAR_OPTIONS_REQUEST_BY_NAME, getZelNextModelTrimsByName),
  bind(AdOptionsTypes.GET_SHOWROOM_VALUES_REQUEST, getShowroomValueList),
  bind(AdOptionsTypes.PROPERTY_FILTER_ORDERS_REQUEST, getPropertiesFilterOrders),

  bind(SearchItemsType.SEARCH_ITEMS_REQUEST, getSearchAdItemsList),
  bind(SearchItemsType.SEARCH_JOB_ITEMS_REQUEST, getSearchJobAdItemsList),
  bind(SearchItemsType.SEARCH_JOB_SEEKER_REQUEST, getSearchJobSeekerList),

  bind(IAdDetailTypes.SEND_AD_DETAIL_REQUEST, getItemsDetail),
  bind(IAdDetailTypes.SEND_DRAFT_DETAIL_REQUEST, getDraftDetail),
  bind(IAdDetailTypes.SEND_JOB_DETAIL_REQUEST, getJobDetail),
  bind(IAdDetailTypes.SEND_JOB_SEEKER_DETAIL_REQUEST, getJobSeekerDetail),
  bind(IAdDetailTypes.SEND_ZEL_NEXT_DETAIL_REQUEST, getCarsItemsDetail),
  bind(IAdDetailTypes.SEND_PROPERTIES_DETAIL_REQUEST, getPropertiesItemsDetail),
  bind(IAdDetailTypes.SEND_PROPERTIES_PREVIEW_REQUEST, getPropertiesPreviewDetail),

  bind(UserActiveAdTypes.INITIAL_LISTING_LOADING, initialAdsListsLoading),
  bind(UserActiveAdTypes.USER_ACTIVE_AD_REQUEST, getProfileActiveAdsMainList),
  bind(UserDraftAdTypes.USER_DRAFT_AD_REQUEST, getProfileUnpublishedAdsMainList),
  bind(UserHistoryAdTypes.USER_HISTORY_AD_REQUEST, getProfileHistoryAdsMainList),
  bind(UserAdsListTypes.USER_AD_LIST_REQUEST, getProfileAdsList),
  bind(SellerActiveAdTypes.SELLER_ACTIVE_AD_REQUEST, getSellerActiveAdsMainList),

  bind(OwnerAdTypes.AD_ACTION, adActionRequest),
  bind(OwnerAdTypes.DELETE_AD, deleteAdRequest),
  bind(OwnerAdTypes.REFRESH_AD, refreshAdRequest),
  bind(OwnerAdTypes.PROMOTE_SUBSCRIBER_AD, promoteSubscriberAdRequest),
  bind(OwnerAdTypes.PUBLISH_SUBSCRIBER_AD, publishSubscriberAdRequest),

  bind(AdPostingTypes.UPLOAD_AD_FILES, adImageUpload),
  bind(PackagesTypes.PACKAGES_REQUEST, getPackages),
  bind(PackagesTypes.PACKAGES_RESTORED, restorePackages),
  bind(PackagesTypes.PACKAGES_BUY_REQUEST, packageBuy),
  bind(PackagesTypes.PAYMENT_OPENED, followPayment),

  bind(ReportAdPostType.REPORT_AD_REQUEST, reportAdPost),
  bind(ReportAdPostType.REPORT_USER_REQUEST, reportUser),
  bind(ReportAdPostType.BLOCK_USER_REQUEST, blockUser),

  bind(CoordinatesTypes.GET_COORDINATES, getCoordinates),
  bind(CoordinatesTypes.GET_PROPERTIES_COORDINATES, getPropertiesCoordinates),
  bind(ClassifiedCreateTypes.CHECK_STATUS_REQUEST, checkClassifiedCreateStatus),
  bind(PropertiesAgentType.UPDATE_AGENT_CONTACT_REQUEST, propertiesAgentUpdateContact),

  bind(FavoriteTypes.FAVORITE_LIST_REQUEST, sendFavoriteItemRequest),
  bind(FavoriteTypes.FAVORITE_ITEM_COUNT_REQUEST, getFavoritesCountRequest),
  bind(FavoriteTypes.UPDATE_FAVORITE_ITEM_REQUEST, updateFavoritesItemRequest),
  bind(FavoriteTypes.DELETE_FAVORITE_REQUEST, deleteFavoritesItemRequest),

  bind(SearchHistoryTypes.ADD_SEARCH_REQUEST, addSearchHistory),
  bind(ZelAnalyticsTypes.ZEL_ANALYTICS_REQUEST, postZelAnalytics),
];

export function* root() {
  yield* all(bindings.map(startTasks));
}
