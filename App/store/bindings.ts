import { all } from 'typed-redux-saga';
import {
  getCarsItemsDetail,
  getDraftDetail,
  getItemsDetail,
  getJobDetail,
  getJobSeekerDetail,
  getPropertiesItemsDetail,
  getPropertiesPreviewDetail,
} from './adDetail/sagas';
import { IAdDetailTypes } from './adDetail/slice';
import {
  getPropertiesFilterOrders,
  getPropertiesOptions,
  getShowroomValueList,
  getZelNextModelTrims,
  getZelNextModelTrimsByName,
} from './adOptions/sagas';
import { AdOptionsTypes } from './adOptions/slice';
import { blockUser, reportAdPost, reportUser } from './adReport/sagas';
import { ReportAdPostType } from './adReport/slice';
import { postZelAnalytics } from './analytics/sagas';
import { ZelAnalyticsTypes } from './analytics/slice';
import {
  accountClose,
  getNotificationSettingRequest,
  updateNotificationSettingRequest,
  updateUserRequest,
} from './auth/account';
import { logout, profileDetail, refreshTokenRequest } from './auth/sagas';
import { forgetPassword, login } from './auth/signIn';
import { AuthTypes } from './auth/slice';
import { getJobSubCategoryFeatured, getSubCategoryFeatured } from './categories/featuredSagas';
import { getCategory, getJobSubCategory, getShowroomsListing, getSubCategory } from './categories/sagas';
import { CategoryTypes, SubCategoryFeaturedTypes } from './categories/slice';
import { getCoordinates, getPropertiesCoordinates } from './coordinates/sagas';
import { CoordinatesTypes } from './coordinates/slice';
import {
  deleteFavoritesItemRequest,
  getFavoritesCountRequest,
  sendFavoriteItemRequest,
  updateFavoritesItemRequest,
} from './favourites/sagas';
import { FavoriteTypes } from './favourites/slice';
import {
  getProfileActiveAdsMainList,
  getProfileHistoryAdsMainList,
  getProfileUnpublishedAdsMainList,
  initialAdsListsLoading,
} from './myAds/sagas';
import { getProfileAdsList } from './myAds/seeAllListSaga';
import { UserActiveAdTypes, UserAdsListTypes, UserDraftAdTypes, UserHistoryAdTypes } from './myAds/slice';
import {
  adActionRequest,
  deleteAdRequest,
  promoteSubscriberAdRequest,
  publishSubscriberAdRequest,
  refreshAdRequest,
} from './ownerAd/sagas';
import { OwnerAdTypes } from './ownerAd/slice';
import { getPackages, loadMissingPackages, packageBuy, waitForPaymentResult } from './packages/sagas';
import { PackagesTypes } from './packages/slice';
import { checkClassifiedCreateStatus, propertiesAgentUpdateContact } from './posting/permissionSagas';
import { adImageUpload } from './posting/sagas';
import { AdPostingTypes, ClassifiedCreateTypes, PropertiesAgentType } from './posting/slice';
import { profileImageUpload } from './profileImage/sagas';
import { ProfileImageTypes } from './profileImage/slice';
import { setPushTokensSaga } from './pushTokens/sagas';
import { SetPushTokensTypes } from './pushTokens/slice';
import { bindSaga, type SagaBinding, startSagaForEachAction } from './sagaBinding';
import { getSearchAdItemsList, getSearchJobAdItemsList, getSearchJobSeekerList } from './search/sagas';
import { SearchItemsType } from './search/slice';
import { addSearchHistory } from './searchHistory/sagas';
import { SearchHistoryTypes } from './searchHistory/slice';
import { getSellerActiveAdsMainList } from './sellerAds/sagas';
import { SellerActiveAdTypes } from './sellerAds/slice';
import { registrationUser, resendSmsVerification, smsVerification } from './signUp/sagas';
import { RegistrationType, ResendSmsVerificationType, SmsVerificationType } from './signUp/slice';
import { startup } from './startup/sagas';
import { StartupTypes } from './startup/slice';

/** The saga that handles each request. `sagaLifecycleRules` defines when a running saga is cancelled. */
const bindings: SagaBinding[] = [
  bindSaga(StartupTypes.STARTUP, startup),

  bindSaga(AuthTypes.LOGIN_REQUEST, login),
  bindSaga(AuthTypes.LOGOUT_REQUEST, logout),
  bindSaga(AuthTypes.PASSWORD_REQ, forgetPassword),
  bindSaga(AuthTypes.USER_DETAIL_REQUEST, profileDetail),
  bindSaga(AuthTypes.UPDATE_PROFILE_REQUEST, updateUserRequest),
  bindSaga(AuthTypes.CLOSE_ACCOUNT_REQUEST, accountClose),
  bindSaga(AuthTypes.GET_NOTIFICATION_SETTING_REQUEST, getNotificationSettingRequest),
  bindSaga(AuthTypes.UPDATE_NOTIFICATION_SETTING_REQUEST, updateNotificationSettingRequest),
  bindSaga(AuthTypes.REFRESH_TOKEN_REQUEST, refreshTokenRequest),
  bindSaga(RegistrationType.SEND_REGISTRATION_REQUEST, registrationUser),
  bindSaga(SmsVerificationType.SMS_VERIFICATION_REQUEST, smsVerification),
  bindSaga(ResendSmsVerificationType.RESEND_SMS_VERIFICATION_REQUEST, resendSmsVerification),
  bindSaga(ProfileImageTypes.UPLOAD_FILE, profileImageUpload),
  bindSaga(SetPushTokensTypes.SET_PUSH_TOKENS_REQUEST, setPushTokensSaga),

  bindSaga(CategoryTypes.GET_CATEGORIES, getCategory),
  bindSaga(CategoryTypes.GET_SUB_CATEGORY, getSubCategory),
  bindSaga(CategoryTypes.GET_SHOWROOMS, getShowroomsListing),
  bindSaga(CategoryTypes.GET_JOB_SUB_CATEGORY, getJobSubCategory),
  bindSaga(SubCategoryFeaturedTypes.GET_SUB_CATEGORY_FEATURED, getSubCategoryFeatured),
  bindSaga(SubCategoryFeaturedTypes.GET_JOB_SUB_CATEGORY_FEATURED, getJobSubCategoryFeatured),

  bindSaga(AdOptionsTypes.GET_ZEL_NEXT_CAR_OPTIONS_REQUEST, getZelNextModelTrims),
  bindSaga(AdOptionsTypes.GET_ZEL_NEXT_CAR_OPTIONS_REQUEST_BY_NAME, getZelNextModelTrimsByName),
  bindSaga(AdOptionsTypes.GET_SHOWROOM_VALUES_REQUEST, getShowroomValueList),
  bindSaga(AdOptionsTypes.GET_PROPERTIES_OPTIONS_REQUEST, getPropertiesOptions),
  bindSaga(AdOptionsTypes.PROPERTY_FILTER_ORDERS_REQUEST, getPropertiesFilterOrders),

  bindSaga(SearchItemsType.SEARCH_ITEMS_REQUEST, getSearchAdItemsList),
  bindSaga(SearchItemsType.SEARCH_JOB_ITEMS_REQUEST, getSearchJobAdItemsList),
  bindSaga(SearchItemsType.SEARCH_JOB_SEEKER_REQUEST, getSearchJobSeekerList),

  bindSaga(IAdDetailTypes.SEND_AD_DETAIL_REQUEST, getItemsDetail),
  bindSaga(IAdDetailTypes.SEND_DRAFT_DETAIL_REQUEST, getDraftDetail),
  bindSaga(IAdDetailTypes.SEND_JOB_DETAIL_REQUEST, getJobDetail),
  bindSaga(IAdDetailTypes.SEND_JOB_SEEKER_DETAIL_REQUEST, getJobSeekerDetail),
  bindSaga(IAdDetailTypes.SEND_ZEL_NEXT_DETAIL_REQUEST, getCarsItemsDetail),
  bindSaga(IAdDetailTypes.SEND_PROPERTIES_DETAIL_REQUEST, getPropertiesItemsDetail),
  bindSaga(IAdDetailTypes.SEND_PROPERTIES_PREVIEW_REQUEST, getPropertiesPreviewDetail),

  bindSaga(UserActiveAdTypes.INITIAL_LISTING_LOADING, initialAdsListsLoading),
  bindSaga(UserActiveAdTypes.USER_ACTIVE_AD_REQUEST, getProfileActiveAdsMainList),
  bindSaga(UserDraftAdTypes.USER_DRAFT_AD_REQUEST, getProfileUnpublishedAdsMainList),
  bindSaga(UserHistoryAdTypes.USER_HISTORY_AD_REQUEST, getProfileHistoryAdsMainList),
  bindSaga(UserAdsListTypes.USER_AD_LIST_REQUEST, getProfileAdsList),
  bindSaga(SellerActiveAdTypes.SELLER_ACTIVE_AD_REQUEST, getSellerActiveAdsMainList),

  bindSaga(OwnerAdTypes.AD_ACTION, adActionRequest),
  bindSaga(OwnerAdTypes.DELETE_AD, deleteAdRequest),
  bindSaga(OwnerAdTypes.REFRESH_AD, refreshAdRequest),
  bindSaga(OwnerAdTypes.PROMOTE_SUBSCRIBER_AD, promoteSubscriberAdRequest),
  bindSaga(OwnerAdTypes.PUBLISH_SUBSCRIBER_AD, publishSubscriberAdRequest),

  bindSaga(AdPostingTypes.UPLOAD_AD_FILES, adImageUpload),
  bindSaga(PackagesTypes.PACKAGES_REQUEST, getPackages),
  bindSaga(PackagesTypes.PACKAGES_RESTORED, loadMissingPackages),
  bindSaga(PackagesTypes.PACKAGES_BUY_REQUEST, packageBuy),
  bindSaga(PackagesTypes.PAYMENT_OPENED, waitForPaymentResult),

  bindSaga(ReportAdPostType.REPORT_AD_REQUEST, reportAdPost),
  bindSaga(ReportAdPostType.REPORT_USER_REQUEST, reportUser),
  bindSaga(ReportAdPostType.BLOCK_USER_REQUEST, blockUser),

  bindSaga(CoordinatesTypes.GET_COORDINATES, getCoordinates),
  bindSaga(CoordinatesTypes.GET_PROPERTIES_COORDINATES, getPropertiesCoordinates),
  bindSaga(ClassifiedCreateTypes.CHECK_STATUS_REQUEST, checkClassifiedCreateStatus),
  bindSaga(PropertiesAgentType.UPDATE_AGENT_CONTACT_REQUEST, propertiesAgentUpdateContact),

  bindSaga(FavoriteTypes.FAVORITE_LIST_REQUEST, sendFavoriteItemRequest),
  bindSaga(FavoriteTypes.FAVORITE_ITEM_COUNT_REQUEST, getFavoritesCountRequest),
  bindSaga(FavoriteTypes.UPDATE_FAVORITE_ITEM_REQUEST, updateFavoritesItemRequest),
  bindSaga(FavoriteTypes.DELETE_FAVORITE_REQUEST, deleteFavoritesItemRequest),

  bindSaga(SearchHistoryTypes.ADD_SEARCH_REQUEST, addSearchHistory),
  bindSaga(ZelAnalyticsTypes.ZEL_ANALYTICS_REQUEST, postZelAnalytics),
];

export function* root() {
  yield* all(bindings.map(startSagaForEachAction));
}
