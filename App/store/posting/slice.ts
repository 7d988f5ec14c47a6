import type { BackEnd } from '@/config/BackEnds';
import type { PropertyPermission } from '@/services/records/properties';
import type { Id } from '@/services/records/readers';
import { begin, end, fail, failure, feature, none } from '../feature';
import type { AdPayload } from './payload';

/** How a back end answered a new ad; the newer two say less than the main site. */
export interface PostedAdResult {
  nid?: Id;
  publish_status?: boolean | Id;
  link?: string;
  message?: string;
  is_draft?: boolean;
  userId?: Id;
}

/** Back ends send what became of an ad as a number, a text or a flag. */
export const codeOf = (value: unknown) => (typeof value === 'boolean' ? String(Number(value)) : String(value ?? ''));

export const statusOf = ({ publish_status }: PostedAdResult) => codeOf(publish_status);

/** `order` is the picture's place in the ad, from 1. */
export interface UploadedImageRecord {
  fid: Id;
  /** Those of new pictures alone are known. */
  width?: Id;
  height?: Id;
  order: number;
}

const notPosted = {
  error: '',
  fetching: false,
  isPosted: false,
  postedData: null as PostedAdResult | null,
  /** New pictures stand before those that lay on the server; `order` says where each belongs. */
  uploadedImages: [] as UploadedImageRecord[],
};

export const {
  Actions: AdPostingActions,
  Types: AdPostingTypes,
  Reducer: AdPostingReducer,
} = feature({
  state: notPosted,
  actions: {
    uploadAdFiles: (
      sellerInfo: AdPayload,
      actionSource: 'Form' | 'Preview',
      zelNextCategory: BackEnd,
      categoryId: Id,
    ) => ({ sellerInfo, actionSource, zelNextCategory, categoryId }),
    adImageUploadingSuccess: (uploadImage: UploadedImageRecord) => ({ uploadImage }),
    adPostingSuccess: (isPosted: boolean, postedData: PostedAdResult) => ({ isPosted, postedData }),
    adPostingFailure: failure,
    resetAdPostingError: none,
    resetAdPostingState: none,
    resetAdPostingImages: none,
    adPostingComplete: none,
  },
  on: {
    uploadAdFiles: () => ({ ...notPosted, fetching: true }),
    adImageUploadingSuccess: (state, { uploadImage }) => {
      state.error = '';
      state.uploadedImages.push(uploadImage);
    },
    adPostingSuccess: (state, { isPosted, postedData }) => {
      end(state);
      state.isPosted = isPosted;
      state.postedData = postedData;
    },
    adPostingFailure: (state, failed) => {
      fail(state, failed);
      state.isPosted = false;
    },
    resetAdPostingError: (state) => {
      state.error = '';
    },
    resetAdPostingState: () => notPosted,
    resetAdPostingImages: ({ postedData }) => ({ ...notPosted, postedData }),
    adPostingComplete: (state) => {
      state.fetching = false;
      state.isPosted = true;
    },
  },
});

const unchecked = {
  fetching: false,
  error: '',
  /** Whether the user may post in the category; null before the answer. */
  status: null as boolean | null,
  properties: null as PropertyPermission | null,
  subscription: false as boolean | Id,
  verification: false as unknown,
};

export const {
  Actions: ClassifiedCreateActions,
  Types: ClassifiedCreateTypes,
  Reducer: ClassifiedCreateReducer,
} = feature({
  state: unchecked,
  actions: {
    resetCheckStatus: none,
    checkStatusRequest: (categoryId: Id, subcategoryId: readonly Id[]) => ({ categoryId, subcategoryId }),
    checkStatusSuccess: (status: boolean, subscription_status: boolean | Id) => ({ status, subscription_status }),
    checkStatusFailed: (error: string, verification_status: unknown) => ({ error, verification_status }),
    checkPropertiesStatusSuccess: (
      status_code: PropertyPermission['status_code'],
      userType: PropertyPermission['userType'],
      subscription: PropertyPermission['subscription'],
      agent: PropertyPermission['agent'],
    ) => ({ status_code, userType, subscription, agent }),
    updatePropertiesAgentContact: (contactMobile: string, contactWhatsapp: string) => ({
      contactMobile,
      contactWhatsapp,
    }),
  },
  on: {
    // The property form's pages go on reading what the check found.
    resetCheckStatus: ({ subscription, properties }) => ({ ...unchecked, subscription, properties }),
    checkStatusRequest: (state) => {
      begin(state);
      state.status = null;
      state.properties = null;
    },
    checkStatusSuccess: (state, { status, subscription_status }) => {
      end(state);
      state.status = status;
      state.subscription = subscription_status;
    },
    checkStatusFailed: (state, { error, verification_status }) => {
      fail(state, { error });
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

const idle = { fetching: false };

export const {
  Actions: PropertiesAgentActions,
  Types: PropertiesAgentType,
  Reducer: PropertiesAgentReducer,
} = feature({
  state: idle,
  actions: {
    /** `permission` is that of the form which asks. */
    updateAgentContactRequest: (
      contactDetail: { userId: Id; contactMobile_1: string; contactWhatsapp_1: string },
      permission: PropertyPermission | null = null,
    ) => ({ contactDetail, permission }),
    resetPropertiesAgent: none,
  },
  on: { updateAgentContactRequest: () => ({ fetching: true }), resetPropertiesAgent: () => idle },
});
