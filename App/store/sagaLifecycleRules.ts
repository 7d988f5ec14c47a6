import type { UnknownAction } from '@reduxjs/toolkit';
import { AdOptionsTypes } from './adOptions/slice';
import { AuthTypes } from './auth/slice';
import { CategoryTypes, SubCategoryFeaturedTypes } from './categories/slice';
import { FavoriteTypes } from './favourites/slice';
import { UserActiveAdTypes, UserAdsListTypes, UserDraftAdTypes, UserHistoryAdTypes } from './myAds/slice';
import { PackagesTypes } from './packages/slice';
import { ClassifiedCreateTypes } from './posting/slice';
import { ProfileImageTypes } from './profileImage/slice';
import { SearchItemsType } from './search/slice';
import { SellerActiveAdTypes } from './sellerAds/slice';
import { RegistrationType } from './signUp/slice';

interface SagaLifecycleRule {
  /** Types of other actions that also cancel a running saga. */
  cancelledBy?: readonly string[];
  /**
   * Whether a running saga continues when the next action arrives: a new request, or one of `cancelledBy`. By default,
   * it is cancelled.
   */
  keepsRunning?: (running: UnknownAction, nextAction: UnknownAction) => boolean;
  /** Whether new requests are ignored while a saga is running. */
  ignoresNewRequests?: boolean;
}

const neverCancel = { keepsRunning: () => true };

/**
 * The screens of several categories can be open at the same time, so loading the sub-categories of one doesn't cancel
 * the request of another.
 */
const cancelSameLevel: SagaLifecycleRule = {
  keepsRunning: (running, nextAction) => running.category !== nextAction.category,
};

const cancelOnUserChange = {
  cancelledBy: [AuthTypes.LOGIN_REQUEST, AuthTypes.LOGOUT_REQUEST, AuthTypes.CLOSE_ACCOUNT_REQUEST],
};

const { SEARCH_ITEMS_CLEAR, SEARCH_ITEMS_REQUEST, SEARCH_JOB_ITEMS_REQUEST, SEARCH_JOB_SEEKER_REQUEST } =
  SearchItemsType;

/**
 * All searches write to the same list, so a new search cancels the previous one. `SEARCH_ITEMS_CLEAR` only cancels the
 * search of the screen that dispatched it, because another screen may already have started the next search.
 */
const searchRule: SagaLifecycleRule = {
  cancelledBy: [SEARCH_ITEMS_REQUEST, SEARCH_JOB_ITEMS_REQUEST, SEARCH_JOB_SEEKER_REQUEST, SEARCH_ITEMS_CLEAR],
  keepsRunning: (running, nextAction) =>
    nextAction.type === SEARCH_ITEMS_CLEAR && nextAction.screen !== undefined && nextAction.screen !== running.screen,
};

const {
  GET_PROPERTIES_OPTIONS_REQUEST,
  PROPERTY_FILTER_ORDERS_REQUEST,
  GET_ZEL_NEXT_CAR_OPTIONS_REQUEST,
  GET_ZEL_NEXT_CAR_OPTIONS_REQUEST_BY_NAME,
  GET_SHOWROOM_VALUES_REQUEST,
} = AdOptionsTypes;
const propertyOptionsRule = { cancelledBy: [GET_PROPERTIES_OPTIONS_REQUEST, PROPERTY_FILTER_ORDERS_REQUEST] };

const isTrimsRequest = ({ modelId, modelName }: UnknownAction) => Boolean(modelId || modelName);

/**
 * All requests for car options share one loading state, so a new request cancels the previous one. Exception: a screen
 * that opens with a selected make and model requests the models and then the trims, and needs both responses.
 */
const carOptionsRule: SagaLifecycleRule = {
  cancelledBy: [GET_ZEL_NEXT_CAR_OPTIONS_REQUEST, GET_ZEL_NEXT_CAR_OPTIONS_REQUEST_BY_NAME],
  keepsRunning: (running, nextAction) => {
    // The posting form and the search filters have different action types.
    const isSameScreen = running.type === nextAction.type;
    return isSameScreen && !isTrimsRequest(running) && isTrimsRequest(nextAction);
  },
};

/** As for cars, the filters of a showroom may need both the models of a make and the trims of a model. */
const showroomOptionsRule: SagaLifecycleRule = {
  keepsRunning: (running, nextAction) =>
    String(running.fieldName) === 'vehicle_models' && String(nextAction.fieldName) === 'vehicle_trims',
};

const { USER_ACTIVE_AD_RESET } = UserActiveAdTypes;
const { USER_DRAFT_AD_ITEMS_RESET } = UserDraftAdTypes;
const { USER_HISTORY_AD_RESET } = UserHistoryAdTypes;

/**
 * Defines when a running saga is cancelled, keyed by the type of its request action. Without a rule, a new request
 * cancels the running saga of the same type.
 */
export const sagaLifecycleRules: Partial<Record<string, SagaLifecycleRule>> = {
  [AuthTypes.LOGIN_REQUEST]: { cancelledBy: [AuthTypes.LOGOUT_REQUEST] },
  [AuthTypes.PASSWORD_REQ]: neverCancel,
  [AuthTypes.LOGOUT_REQUEST]: { ignoresNewRequests: true },
  // A second request to renew the token would send an outdated token, because the first one replaces it.
  [AuthTypes.REFRESH_TOKEN_REQUEST]: { ...cancelOnUserChange, ignoresNewRequests: true },
  [AuthTypes.USER_DETAIL_REQUEST]: cancelOnUserChange,
  [AuthTypes.UPDATE_PROFILE_REQUEST]: cancelOnUserChange,
  [AuthTypes.CLOSE_ACCOUNT_REQUEST]: { ignoresNewRequests: true },
  [RegistrationType.SEND_REGISTRATION_REQUEST]: { cancelledBy: [AuthTypes.LOGOUT_REQUEST] },
  [ProfileImageTypes.UPLOAD_FILE]: { cancelledBy: [ProfileImageTypes.RESET_IMAGE_STATE] },

  [CategoryTypes.GET_SUB_CATEGORY]: cancelSameLevel,
  [SubCategoryFeaturedTypes.GET_SUB_CATEGORY_FEATURED]: cancelSameLevel,

  [SEARCH_ITEMS_REQUEST]: searchRule,
  [SEARCH_JOB_ITEMS_REQUEST]: searchRule,
  [SEARCH_JOB_SEEKER_REQUEST]: searchRule,

  [FavoriteTypes.FAVORITE_LIST_REQUEST]: { cancelledBy: [FavoriteTypes.RESET_FAVORITE_STATE] },
  [FavoriteTypes.FAVORITE_ITEM_COUNT_REQUEST]: { cancelledBy: [FavoriteTypes.RESET_FAVORITE_STATE] },
  [FavoriteTypes.UPDATE_FAVORITE_ITEM_REQUEST]: neverCancel,

  [SellerActiveAdTypes.SELLER_ACTIVE_AD_REQUEST]: { cancelledBy: [SellerActiveAdTypes.SELLER_ACTIVE_AD_RESET] },
  [UserAdsListTypes.USER_AD_LIST_REQUEST]: { cancelledBy: [UserAdsListTypes.USER_AD_LIST_RESET] },
  [UserActiveAdTypes.USER_ACTIVE_AD_REQUEST]: { cancelledBy: [USER_ACTIVE_AD_RESET] },
  [UserDraftAdTypes.USER_DRAFT_AD_REQUEST]: { cancelledBy: [USER_DRAFT_AD_ITEMS_RESET] },
  [UserHistoryAdTypes.USER_HISTORY_AD_REQUEST]: { cancelledBy: [USER_HISTORY_AD_RESET] },
  [UserActiveAdTypes.INITIAL_LISTING_LOADING]: {
    cancelledBy: [USER_ACTIVE_AD_RESET, USER_DRAFT_AD_ITEMS_RESET, USER_HISTORY_AD_RESET],
  },

  [PackagesTypes.PACKAGES_REQUEST]: { cancelledBy: [PackagesTypes.PACKAGES_RESTORED] },
  [PackagesTypes.PACKAGES_RESTORED]: { cancelledBy: [PackagesTypes.PACKAGES_REQUEST] },
  // A double tap must not start a second payment.
  [PackagesTypes.PACKAGES_BUY_REQUEST]: { ignoresNewRequests: true, cancelledBy: [PackagesTypes.PACKAGES_REQUEST] },
  [PackagesTypes.PAYMENT_OPENED]: { cancelledBy: [PackagesTypes.PACKAGES_REQUEST, AuthTypes.LOGOUT_REQUEST] },

  [GET_ZEL_NEXT_CAR_OPTIONS_REQUEST]: carOptionsRule,
  [GET_ZEL_NEXT_CAR_OPTIONS_REQUEST_BY_NAME]: carOptionsRule,
  [GET_SHOWROOM_VALUES_REQUEST]: showroomOptionsRule,
  [GET_PROPERTIES_OPTIONS_REQUEST]: propertyOptionsRule,
  [PROPERTY_FILTER_ORDERS_REQUEST]: propertyOptionsRule,
  [ClassifiedCreateTypes.CHECK_STATUS_REQUEST]: { cancelledBy: [ClassifiedCreateTypes.RESET_CHECK_STATUS] },
};
