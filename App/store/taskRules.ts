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

interface TaskRule {
  /** Actions of other types that end a running task too. */
  endedBy?: readonly string[];
  /** Whether a running task goes on when the next action comes. */
  goesOn?: (running: UnknownAction, next: UnknownAction) => boolean;
  /** An action that comes while a task runs starts nothing. */
  once?: boolean;
}

const always = { goesOn: () => true };

/** Levels of the category tree stay open below one another: each goes on loading while the next one comes in. */
const ofOneLevel: TaskRule = { goesOn: (running, next) => running.category !== next.category };

const ofOneUser = { endedBy: [AuthTypes.LOGIN_REQUEST, AuthTypes.LOGOUT_REQUEST, AuthTypes.CLOSE_ACCOUNT_REQUEST] };

const { SEARCH_ITEMS_CLEAR, SEARCH_ITEMS_REQUEST, SEARCH_JOB_ITEMS_REQUEST, SEARCH_JOB_SEEKER_REQUEST } =
  SearchItemsType;

/** All searches fill one list. A screen that leaves late clears its own search alone. */
const search: TaskRule = {
  endedBy: [SEARCH_ITEMS_REQUEST, SEARCH_JOB_ITEMS_REQUEST, SEARCH_JOB_SEEKER_REQUEST, SEARCH_ITEMS_CLEAR],
  goesOn: (running, next) =>
    next.type === SEARCH_ITEMS_CLEAR && next.screen !== undefined && next.screen !== running.screen,
};

const {
  GET_PROPERTIES_OPTIONS_REQUEST,
  PROPERTY_FILTER_ORDERS_REQUEST,
  GET_ZEL_NEXT_CAR_OPTIONS_REQUEST,
  GET_ZEL_NEXT_CAR_OPTIONS_REQUEST_BY_NAME,
  GET_SHOWROOM_VALUES_REQUEST,
} = AdOptionsTypes;
const propertyOptions = { endedBy: [GET_PROPERTIES_OPTIONS_REQUEST, PROPERTY_FILTER_ORDERS_REQUEST] };

const asksForTrims = ({ modelId, modelName }: UnknownAction) => Boolean(modelId || modelName);

/** Forms and filters fill the same lists. A make's models go on loading while the trims of one of them are asked for. */
const carOptions: TaskRule = {
  endedBy: [GET_ZEL_NEXT_CAR_OPTIONS_REQUEST, GET_ZEL_NEXT_CAR_OPTIONS_REQUEST_BY_NAME],
  goesOn: (running, next) => running.type === next.type && !asksForTrims(running) && asksForTrims(next),
};
const showroomOptions: TaskRule = {
  goesOn: (running, next) => `${running.fieldName} ${next.fieldName}` === 'vehicle_models vehicle_trims',
};

const { USER_ACTIVE_AD_RESET } = UserActiveAdTypes;
const { USER_DRAFT_AD_ITEMS_RESET } = UserDraftAdTypes;
const { USER_HISTORY_AD_RESET } = UserHistoryAdTypes;

/**
 * How long the tasks of a request may run, by the request's type. Without a rule the newest request alone counts: it
 * ends the task of the one before. A task that is ended stores, shows and opens nothing more.
 */
export const taskRules: Partial<Record<string, TaskRule>> = {
  [AuthTypes.LOGIN_REQUEST]: { endedBy: [AuthTypes.LOGOUT_REQUEST] },
  [AuthTypes.PASSWORD_REQ]: always,
  [AuthTypes.LOGOUT_REQUEST]: { once: true },
  // A second renewal would come with a token that the first has ended.
  [AuthTypes.REFRESH_TOKEN_REQUEST]: { ...ofOneUser, once: true },
  [AuthTypes.USER_DETAIL_REQUEST]: ofOneUser,
  [AuthTypes.UPDATE_PROFILE_REQUEST]: ofOneUser,
  [AuthTypes.CLOSE_ACCOUNT_REQUEST]: { once: true },
  [RegistrationType.SEND_REGISTRATION_REQUEST]: { endedBy: [AuthTypes.LOGOUT_REQUEST] },
  [ProfileImageTypes.UPLOAD_FILE]: { endedBy: [ProfileImageTypes.RESET_IMAGE_STATE] },

  [CategoryTypes.GET_SUB_CATEGORY]: ofOneLevel,
  [SubCategoryFeaturedTypes.GET_SUB_CATEGORY_FEATURED]: ofOneLevel,

  [SEARCH_ITEMS_REQUEST]: search,
  [SEARCH_JOB_ITEMS_REQUEST]: search,
  [SEARCH_JOB_SEEKER_REQUEST]: search,

  [FavoriteTypes.FAVORITE_LIST_REQUEST]: { endedBy: [FavoriteTypes.RESET_FAVORITE_STATE] },
  [FavoriteTypes.FAVORITE_ITEM_COUNT_REQUEST]: { endedBy: [FavoriteTypes.RESET_FAVORITE_STATE] },
  [FavoriteTypes.UPDATE_FAVORITE_ITEM_REQUEST]: always,

  [SellerActiveAdTypes.SELLER_ACTIVE_AD_REQUEST]: { endedBy: [SellerActiveAdTypes.SELLER_ACTIVE_AD_RESET] },
  [UserAdsListTypes.USER_AD_LIST_REQUEST]: { endedBy: [UserAdsListTypes.USER_AD_LIST_RESET] },
  [UserActiveAdTypes.USER_ACTIVE_AD_REQUEST]: { endedBy: [USER_ACTIVE_AD_RESET] },
  [UserDraftAdTypes.USER_DRAFT_AD_REQUEST]: { endedBy: [USER_DRAFT_AD_ITEMS_RESET] },
  [UserHistoryAdTypes.USER_HISTORY_AD_REQUEST]: { endedBy: [USER_HISTORY_AD_RESET] },
  [UserActiveAdTypes.INITIAL_LISTING_LOADING]: {
    endedBy: [USER_ACTIVE_AD_RESET, USER_DRAFT_AD_ITEMS_RESET, USER_HISTORY_AD_RESET],
  },

  [PackagesTypes.PACKAGES_REQUEST]: { endedBy: [PackagesTypes.PACKAGES_RESTORED] },
  [PackagesTypes.PACKAGES_RESTORED]: { endedBy: [PackagesTypes.PACKAGES_REQUEST] },
  // One tap, one order: a second one would ask for a second payment.
  [PackagesTypes.PACKAGES_BUY_REQUEST]: { once: true, endedBy: [PackagesTypes.PACKAGES_REQUEST] },
  [PackagesTypes.PAYMENT_OPENED]: { endedBy: [PackagesTypes.PACKAGES_REQUEST, AuthTypes.LOGOUT_REQUEST] },

  [GET_ZEL_NEXT_CAR_OPTIONS_REQUEST]: carOptions,
  [GET_ZEL_NEXT_CAR_OPTIONS_REQUEST_BY_NAME]: carOptions,
  [GET_SHOWROOM_VALUES_REQUEST]: showroomOptions,
  [GET_PROPERTIES_OPTIONS_REQUEST]: propertyOptions,
  [PROPERTY_FILTER_ORDERS_REQUEST]: propertyOptions,
  [ClassifiedCreateTypes.CHECK_STATUS_REQUEST]: { endedBy: [ClassifiedCreateTypes.RESET_CHECK_STATUS] },
};
