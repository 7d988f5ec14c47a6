import type { BackEndId } from '@/config/BackEnds';
import { OWNER_ACTION_IDS, type OwnerActionName } from '@/config/OwnerActionConstants';
import type { Id } from '@/services/records/schema';
import { createEmptyPayload, createErrorPayload, feature, startLoading } from '../feature';

const initialState = {
  fetching: false,
  error: '',
  message: '',
  /** The current or last owner action. "CUSTOM" stands for an action with an unknown id. */
  actionName: null as OwnerActionName | 'CUSTOM' | null,
  adType: null as string | null,
  /** The ad that is being deleted, published or unpublished. */
  nid: '' as Id,
};

const startAction = (state: typeof initialState) => {
  startLoading(state);
  state.message = '';
};

type AdActionParams = { nid?: Id; adType?: string | null; zelNextCategory?: BackEndId };

const actionNames: Partial<Record<number, OwnerActionName>> = OWNER_ACTION_IDS;

export const {
  Actions: OwnerAdActions,
  Types: OwnerAdTypes,
  Reducer: OwnerAdReducer,
} = feature({
  state: initialState,
  actions: {
    adAction: ({
      nid = '',
      action = '',
      actionId = null,
      adType = null,
      zelNextCategory = '',
    }: AdActionParams & { action?: string; actionId?: number | null }) => ({
      nid,
      action,
      actionId,
      adType,
      zelNextCategory,
    }),
    deleteAd: ({
      nid = '',
      adType = null,
      zelNextCategory = '',
      adUserId = '',
    }: AdActionParams & { adUserId?: Id }) => ({
      nid,
      adType,
      zelNextCategory,
      adUserId,
    }),
    refreshAd: (
      nid: Id,
      user_id: Id,
      zelNextCategory: BackEndId,
      adUserId?: Id,
      userSubscriptionId?: Id,
      subscriptionTypeId?: Id,
      navigateToActive?: boolean,
      propertyTypeId?: Id,
    ) => ({
      nid,
      user_id,
      zelNextCategory,
      adUserId,
      userSubscriptionId,
      subscriptionTypeId,
      navigateToActive,
      propertyTypeId,
    }),
    publishSubscriberAd: (
      nid: Id,
      publish: boolean,
      zelNextCategory: BackEndId,
      adUserId?: Id,
      userSubscriptionId?: Id,
      propertyTypeId?: Id,
    ) => ({ nid, publish, zelNextCategory, adUserId, userSubscriptionId, propertyTypeId }),
    promoteSubscriberAd: (
      nid: Id,
      promote: boolean,
      zelNextCategory: BackEndId,
      adUserId?: Id,
      userSubscriptionId?: Id,
      propertyTypeId?: Id,
    ) => ({ nid, promote, zelNextCategory, adUserId, userSubscriptionId, propertyTypeId }),
    adSuccess: (message: string) => ({ message }),
    adFailure: createErrorPayload,
    resetOwnerState: createEmptyPayload,
  },
  on: {
    adAction: (state, { actionId, adType }) => {
      startAction(state);
      state.actionName = actionNames[actionId ?? 0] ?? 'CUSTOM';
      state.adType = adType;
    },
    deleteAd: (state, { adType, nid }) => {
      startAction(state);
      state.nid = nid;
      state.actionName = 'REMOVE';
      state.adType = adType;
    },
    refreshAd: (state) => {
      startAction(state);
      state.actionName = 'REFRESH';
    },
    publishSubscriberAd: (state, { publish, nid }) => {
      startAction(state);
      state.nid = nid;
      state.actionName = publish ? 'PUBLISH' : 'UNPUBLISH';
    },
    promoteSubscriberAd: startAction,
    adSuccess: (state, { message }) => {
      Object.assign(state, { fetching: false, error: '', message });
    },
    adFailure: (state, { error }) => {
      Object.assign(state, { fetching: false, error, message: '' });
    },
    resetOwnerState: () => initialState,
  },
});
