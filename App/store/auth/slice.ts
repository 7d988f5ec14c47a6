import type { Id } from '@/services/records/schema';
import type { FeatureFlags } from '@/services/records/settings';
import type { UserRecord } from '@/services/records/users';
import { clearLoadingState, createEmptyPayload, createErrorPayload, feature, setError, startLoading } from '../feature';

export interface ProfileUpdatePayload {
  password?: string;
  phone?: string;
  mail?: string;
  birthday?: string;
  gender?: string;
  nationality?: Id;
  picture_fid?: Id;
  user_id: Id;
  device_type: string;
}

const signedOutState = {
  error: '',
  message: '',
  fetching: false,
  biometric: false,
  lowData: false,
  notificationEnabled: false,
  /** Empty if nobody is signed in. The REST clients have a copy of the token, which `setBearerToken` updates. */
  authToken: '',
  auth: undefined as UserRecord | undefined,
  fcmToken: undefined as string | undefined,
  /** Whether the last profile update or account closure succeeded. */
  status: false,
  /** When the token expires, as Unix time in seconds. */
  expiry: undefined as number | undefined,
  /** The last feature flags that were loaded successfully. */
  config: {} as FeatureFlags,
};
export type AuthState = typeof signedOutState;

const clearUser = ({ biometric, lowData, fcmToken, config }: AuthState): AuthState => ({
  ...signedOutState,
  biometric,
  lowData,
  fcmToken,
  config,
});

/** User records of the main site don't contain the rewards tier, so the stored tier is kept. */
const storeUser = (state: AuthState, user: UserRecord) => {
  clearLoadingState(state);
  state.auth = { ...user, subscriptionTypeId: state.auth?.subscriptionTypeId };
};

const storeNotificationSetting = (state: AuthState, { notificationEnabled }: { notificationEnabled: boolean }) => {
  clearLoadingState(state);
  state.notificationEnabled = notificationEnabled;
};

const createNotificationPayload = (notificationEnabled: boolean) => ({ notificationEnabled });

export const {
  Actions: AuthActions,
  Types: AuthTypes,
  Reducer: AuthReducer,
} = feature({
  state: signedOutState,
  actions: {
    switchBiometric: createEmptyPayload,
    switchLowData: createEmptyPayload,
    closeAccountRequest: createEmptyPayload,
    userDetailRequest: createEmptyPayload,
    subscriptionTypeIdSuccess: (subscriptionTypeId?: number) => ({ subscriptionTypeId }),
    userDetailSuccess: (user: UserRecord) => ({ user }),
    closeAccountSuccess: (status: boolean) => ({ status }),
    loginRequest: (username: string, password: string, device_type: string, loginMedium: string) => ({
      username,
      password,
      device_type,
      loginMedium,
    }),
    loginSuccess: (token: string, user: UserRecord, expiry?: number) => ({ token, user, expiry }),
    loginFailure: createErrorPayload,
    passwordReq: (name: string) => ({ name }),
    passwordReqSuccess: (message: string) => ({ message }),
    passwordReqFailure: createErrorPayload,
    updateProfileRequest: (userData: ProfileUpdatePayload) => ({ userData }),
    updateProfileFailure: createErrorPayload,
    closeAccountFailure: createErrorPayload,
    updateProfileSuccess: (user: UserRecord, status: boolean) => ({ user, status }),
    verifiedUserProfile: createEmptyPayload,
    setFcmToken: (fcmToken: string) => ({ fcmToken }),
    getNotificationSettingRequest: createEmptyPayload,
    getNotificationSettingSuccess: createNotificationPayload,
    getNotificationSettingFailure: createErrorPayload,
    updateNotificationSettingRequest: (send_notification: number | string) => ({ send_notification }),
    updateNotificationSettingSuccess: createNotificationPayload,
    updateNotificationSettingFailure: createErrorPayload,
    resetError: createEmptyPayload,
    resetStatus: createEmptyPayload,
    logoutRequest: createEmptyPayload,
    logoutSuccess: createEmptyPayload,
    refreshTokenRequest: createEmptyPayload,
    refreshTokenSuccess: (token: string, expiry?: number) => ({ token, expiry }),
    refreshTokenFailure: createErrorPayload,
    setConfigSetting: (config: FeatureFlags) => ({ config }),
  },
  on: {
    switchBiometric: (state) => {
      state.biometric = !state.biometric;
    },
    switchLowData: (state) => {
      state.lowData = !state.lowData;
    },
    closeAccountRequest: (state) => {
      state.fetching = true;
    },
    userDetailRequest: (state) => {
      state.error = '';
    },
    subscriptionTypeIdSuccess: (state, { subscriptionTypeId }) => {
      clearLoadingState(state);
      state.auth = { ...state.auth, subscriptionTypeId };
    },
    userDetailSuccess: (state, { user }) => {
      if (state.authToken) storeUser(state, user);
    },
    closeAccountSuccess: ({ config }, { status }) => ({ ...signedOutState, config, status }),
    loginRequest: (state) => ({ ...clearUser(state), fetching: true }),
    loginSuccess: (state, { token, user, expiry }) => {
      storeUser(state, user);
      state.authToken = token;
      state.expiry = expiry;
    },
    loginFailure: setError,
    passwordReq: (state) => ({ ...clearUser(state), fetching: true }),
    passwordReqSuccess: (state, { message }) => {
      clearLoadingState(state);
      state.message = message;
    },
    passwordReqFailure: setError,
    updateProfileRequest: (state) => {
      startLoading(state);
      state.status = false;
    },
    updateProfileFailure: setError,
    closeAccountFailure: setError,
    updateProfileSuccess: (state, { user, status }) => {
      if (!state.authToken) return;
      storeUser(state, user);
      state.status = status;
    },
    verifiedUserProfile: (state) => {
      clearLoadingState(state);
      if (state.auth) state.auth.user_verified = 'Yes';
    },
    setFcmToken: (state, { fcmToken }) => {
      state.fcmToken = fcmToken;
    },
    getNotificationSettingRequest: (state) => {
      state.error = '';
    },
    getNotificationSettingSuccess: storeNotificationSetting,
    getNotificationSettingFailure: setError,
    updateNotificationSettingRequest: (state, { send_notification }) => {
      startLoading(state);
      state.notificationEnabled = send_notification !== 0;
    },
    updateNotificationSettingSuccess: storeNotificationSetting,
    updateNotificationSettingFailure: setError,
    resetError: (state) => {
      state.error = '';
      state.message = '';
    },
    resetStatus: (state) => {
      state.status = false;
    },
    logoutRequest: (state) => {
      state.fetching = true;
    },
    logoutSuccess: clearUser,
    // The token is renewed in the background, so there is no loading state.
    refreshTokenRequest: (state) => {
      state.fetching = false;
    },
    refreshTokenSuccess: (state, { token, expiry }) => {
      if (!state.authToken) return;
      state.authToken = token;
      state.expiry = expiry;
    },
    refreshTokenFailure: setError,
    setConfigSetting: (state, { config }) => {
      state.config = { ...state.config, ...config };
    },
  },
});
