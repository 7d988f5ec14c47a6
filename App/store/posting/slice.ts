import type { BackEndId } from '@/config/BackEnds';
import type { AdDetailRecord } from '@/services/records/adDetails';
import type { PropertyPostingPermission } from '@/services/records/properties';
import type { Id } from '@/services/records/schema';
import { clearLoadingState, createEmptyPayload, createErrorPayload, feature, setError, startLoading } from '../feature';
import type { AdPayload } from './payload';

export interface PostedAdResult {
  nid?: Id;
  publish_status?: boolean | Id;
  link?: string;
  message?: string;
  is_draft?: boolean;
  userId?: Id;
  /** The edited car or property as it is now, if the edit has changed the actions of its owner. */
  savedAd?: AdDetailRecord;
}

/** Back ends send the status of a posted ad as a number, string or boolean. */
export function toStatusString(value: unknown) {
  return typeof value === 'boolean' ? String(Number(value)) : String(value ?? '');
}

export const getPublishStatus = ({ publish_status }: PostedAdResult) => toStatusString(publish_status);

export interface UploadedImageRecord {
  fid: Id;
  /** `width` and `height` are only known for newly uploaded pictures. */
  width?: Id;
  height?: Id;
  /** Position of the picture in the ad, starting at 1. */
  order: number;
}

const initialState = {
  error: '',
  fetching: false,
  isPosted: false,
  postedData: null as PostedAdResult | null,
  uploadedImages: [] as UploadedImageRecord[],
};

export const {
  Actions: AdPostingActions,
  Types: AdPostingTypes,
  Reducer: AdPostingReducer,
} = feature({
  state: initialState,
  actions: {
    uploadAdFiles: (
      sellerInfo: AdPayload,
      actionSource: 'Form' | 'Preview',
      zelNextCategory: BackEndId,
      categoryId: Id,
    ) => ({ sellerInfo, actionSource, zelNextCategory, categoryId }),
    adImageUploadingSuccess: (uploadImage: UploadedImageRecord) => ({ uploadImage }),
    adPostingSuccess: (isPosted: boolean, postedData: PostedAdResult) => ({ isPosted, postedData }),
    adPostingFailure: createErrorPayload,
    resetAdPostingError: createEmptyPayload,
    resetAdPostingState: createEmptyPayload,
    resetAdPostingImages: createEmptyPayload,
    adPostingComplete: createEmptyPayload,
  },
  on: {
    uploadAdFiles: () => ({ ...initialState, fetching: true }),
    adImageUploadingSuccess: (state, { uploadImage }) => {
      state.error = '';
      state.uploadedImages.push(uploadImage);
    },
    adPostingSuccess: (state, { isPosted, postedData }) => {
      clearLoadingState(state);
      state.isPosted = isPosted;
      state.postedData = postedData;
    },
    adPostingFailure: (state, error) => {
      setError(state, error);
      state.isPosted = false;
    },
    resetAdPostingError: (state) => {
      state.error = '';
    },
    resetAdPostingState: () => initialState,
    resetAdPostingImages: ({ postedData }) => ({ ...initialState, postedData }),
    adPostingComplete: (state) => {
      state.fetching = false;
      state.isPosted = true;
    },
  },
});

const initialCheckState = {
  fetching: false,
  error: '',
  /** Whether the user may post in the category; null until the response arrives. */
  status: null as boolean | null,
  properties: null as PropertyPostingPermission | null,
  subscription: false as boolean | Id,
  verification: false as unknown,
};

export const {
  Actions: ClassifiedCreateActions,
  Types: ClassifiedCreateTypes,
  Reducer: ClassifiedCreateReducer,
} = feature({
  state: initialCheckState,
  actions: {
    resetCheckStatus: createEmptyPayload,
    checkStatusRequest: (categoryId: Id, subcategoryId: readonly Id[]) => ({ categoryId, subcategoryId }),
    checkStatusSuccess: (status: boolean, subscription_status: boolean | Id) => ({ status, subscription_status }),
    checkStatusFailed: (error: string, verification_status: unknown) => ({ error, verification_status }),
    checkPropertiesStatusSuccess: (
      status_code: PropertyPostingPermission['status_code'],
      userType: PropertyPostingPermission['userType'],
      subscription: PropertyPostingPermission['subscription'],
      agent: PropertyPostingPermission['agent'],
    ) => ({ status_code, userType, subscription, agent }),
    updatePropertiesAgentContact: (contactMobile: string, contactWhatsapp: string) => ({
      contactMobile,
      contactWhatsapp,
    }),
  },
  on: {
    // The property form still reads `properties` after the check has been reset.
    resetCheckStatus: ({ subscription, properties }) => ({ ...initialCheckState, subscription, properties }),
    checkStatusRequest: (state) => {
      startLoading(state);
      state.status = null;
      state.properties = null;
    },
    checkStatusSuccess: (state, { status, subscription_status }) => {
      clearLoadingState(state);
      state.status = status;
      state.subscription = subscription_status;
    },
    checkStatusFailed: (state, { error, verification_status }) => {
      setError(state, { error });
      state.status = false;
      state.properties = null;
      state.verification = verification_status;
    },
    checkPropertiesStatusSuccess: (state, { status_code, userType, subscription, agent }) => {
      state.properties = { status_code, userType, subscription, agent };
    },
    updatePropertiesAgentContact: (state, { contactMobile, contactWhatsapp }) => {
      const { properties } = state;
      state.properties = { ...properties, agent: { ...properties?.agent, contactMobile, contactWhatsapp } };
    },
  },
});

const initialAgentState = { fetching: false };

export const {
  Actions: PropertiesAgentActions,
  Types: PropertiesAgentType,
  Reducer: PropertiesAgentReducer,
} = feature({
  state: initialAgentState,
  actions: {
    /**
     * `permission` is the form's copy of the user's posting permission. It is used if the store no longer contains one.
     */
    updateAgentContactRequest: (
      contactDetail: { userId: Id; contactMobile_1: string; contactWhatsapp_1: string },
      permission: PropertyPostingPermission | null = null,
    ) => ({ contactDetail, permission }),
    resetPropertiesAgent: createEmptyPayload,
  },
  on: { updateAgentContactRequest: () => ({ fetching: true }), resetPropertiesAgent: () => initialAgentState },
});
