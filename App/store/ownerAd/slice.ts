import type { BackEnd } from '@/config/BackEnds';
import { OWNER_ACTION_IDS, type OwnerAdAction } from '@/config/OwnerActionConstants';
import type { Id } from '@/services/records/readers';
import { begin, failure, feature, none } from '../feature';

const idle = {
  fetching: false,
  error: '',
  message: '',
  /** The action that runs or ran last; one without a name of its own runs as "CUSTOM". */
  actionName: null as OwnerAdAction | 'CUSTOM' | null,
  adType: null as string | null,
  /** The ad that is deleted or taken back. */
  nid: '' as Id,
};

const start = (state: typeof idle) => {
  begin(state);
  state.message = '';
};

type Asked = { nid?: Id; adType?: string | null; zelNextCategory?: BackEnd };

const names: Partial<Record<number, OwnerAdAction>> = OWNER_ACTION_IDS;

export const {
  Actions: OwnerAdActions,
  Types: OwnerAdTypes,
  Reducer: OwnerAdReducer,
} = feature({
  state: idle,
  actions: {
    adAction: ({
      nid = '',
      action = '',
      actionId = null,
      adType = null,
      zelNextCategory = '',
    }: Asked & { action?: string; actionId?: number | null }) => ({ nid, action, actionId, adType, zelNextCategory }),
    deleteAd: ({ nid = '', adType = null, zelNextCategory = '', adUserId = '' }: Asked & { adUserId?: Id }) => ({
      nid,
      adType,
      zelNextCategory,
      adUserId,
    }),
    refreshAd: (
      nid: Id,
      user_id: Id,
      zelNextCategory: BackEnd,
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
      zelNextCategory: BackEnd,
      adUserId?: Id,
      userSubscriptionId?: Id,
      propertyTypeId?: Id,
    ) => ({ nid, publish, zelNextCategory, adUserId, userSubscriptionId, propertyTypeId }),
    promoteSubscriberAd: (
      nid: Id,
      promote: boolean,
      zelNextCategory: BackEnd,
      adUserId?: Id,
      userSubscriptionId?: Id,
      propertyTypeId?: Id,
    ) => ({ nid, promote, zelNextCategory, adUserId, userSubscriptionId, propertyTypeId }),
    adSuccess: (message: string) => ({ message }),
    adFailure: failure,
    resetOwnerState: none,
  },
  on: {
    adAction: (state, { actionId, adType }) => {
      start(state);
      state.actionName = names[actionId ?? 0] ?? 'CUSTOM';
      state.adType = adType;
    },
    deleteAd: (state, { adType, nid }) => {
      start(state);
      state.nid = nid;
      state.actionName = 'REMOVE';
      state.adType = adType;
    },
    refreshAd: (state) => {
      start(state);
      state.actionName = 'REFRESH';
    },
    publishSubscriberAd: (state, { publish, nid }) => {
      start(state);
      state.nid = nid;
      state.actionName = publish ? 'PUBLISH' : 'UNPUBLISH';
    },
    promoteSubscriberAd: start,
    adSuccess: (state, { message }) => {
      Object.assign(state, { fetching: false, error: '', message });
    },
    adFailure: (state, { error }) => {
      Object.assign(state, { fetching: false, error, message: '' });
    },
    resetOwnerState: () => idle,
  },
});
