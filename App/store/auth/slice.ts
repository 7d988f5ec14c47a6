import type { Id } from '@/services/records/readers';
import type { ConfigSwitches } from '@/services/records/settings';
import type { UserRecord } from '@/services/records/users';
import { begin, end, fail, failure, feature, none } from '../feature';

/** What an update of the profile says: the new values alone, and who says so. */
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

const signedOut = {
  error: '',
  message: '',
  fetching: false,
  biometric: false,
  lowData: false,
  notificationEnabled: false,
  /** Empty while nobody is signed in. */
  authToken: '',
  auth: undefined as UserRecord | undefined,
  fcmToken: undefined as string | undefined,
  /** Whether the last profile update or account closing went through. */
  status: false,
  /** When the token expires, in Unix seconds. */
  expiry: undefined as number | undefined,
  /** The shared service's switches, as the last successful start found them. */
  config: {} as ConfigSwitches,
};
export type AuthState = typeof signedOut;

/** Nothing of the user is left; what belongs to the device stays. */
const withoutUser = ({ biometric, lowData, fcmToken, config }: AuthState): AuthState => ({
  ...signedOut,
  biometric,
  lowData,
  fcmToken,
  config,
});

/** The main site does not know the rewards tier, so the tier outlives each new record from there. */
const storeUser = (state: AuthState, user: UserRecord) => {
  end(state);
  state.auth = { ...user, subscriptionTypeId: state.auth?.subscriptionTypeId };
};

const storeNotificationSetting = (state: AuthState, { notificationEnabled }: { notificationEnabled: boolean }) => {
  end(state);
  state.notificationEnabled = notificationEnabled;
};

const notificationSetting = (notificationEnabled: boolean) => ({ notificationEnabled });

export const {
  Actions: AuthActions,
  Types: AuthTypes,
  Reducer: AuthReducer,
} = feature({
  state: signedOut,
  actions: {
    switchBiometric: none,
    switchLowData: none,
    closeAccountRequest: none,
    userDetailRequest: none,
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
    loginFailure: failure,
    passwordReq: (name: string) => ({ name }),
    passwordReqSuccess: (message: string) => ({ message }),
    passwordReqFailure: failure,
    updateProfileRequest: (userData: ProfileUpdatePayload) => ({ userData }),
    updateProfileFailure: failure,
    closeAccountFailure: failure,
    updateProfileSuccess: (user: UserRecord, status: boolean) => ({ user, status }),
    verifiedUserProfile: none,
    setFcmToken: (fcmToken: string) => ({ fcmToken }),
    getNotificationSettingRequest: none,
    getNotificationSettingSuccess: notificationSetting,
    getNotificationSettingFailure: failure,
    updateNotificationSettingRequest: (send_notification: number | string) => ({ send_notification }),
    updateNotificationSettingSuccess: notificationSetting,
    updateNotificationSettingFailure: failure,
    resetError: none,
    resetStatus: none,
    logoutRequest: none,
    logoutSuccess: none,
    refreshTokenRequest: none,
    refreshTokenSuccess: (token: string, expiry?: number) => ({ token, expiry }),
    refreshTokenFailure: failure,
    setConfigSetting: (config: ConfigSwitches) => ({ config }),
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
      end(state);
      state.auth = { ...state.auth, subscriptionTypeId };
    },
    userDetailSuccess: (state, { user }) => {
      if (state.authToken) storeUser(state, user);
    },
    closeAccountSuccess: ({ config }, { status }) => ({ ...signedOut, config, status }),
    loginRequest: (state) => ({ ...withoutUser(state), fetching: true }),
    loginSuccess: (state, { token, user, expiry }) => {
      storeUser(state, user);
      state.authToken = token;
      state.expiry = expiry;
    },
    loginFailure: fail,
    passwordReq: (state) => ({ ...withoutUser(state), fetching: true }),
    passwordReqSuccess: (state, { message }) => {
      end(state);
      state.message = message;
    },
    passwordReqFailure: fail,
    updateProfileRequest: (state) => {
      begin(state);
      state.status = false;
    },
    updateProfileFailure: fail,
    closeAccountFailure: fail,
    updateProfileSuccess: (state, { user, status }) => {
      if (!state.authToken) return;
      storeUser(state, user);
      state.status = status;
    },
    verifiedUserProfile: (state) => {
      end(state);
      if (state.auth) state.auth.user_verified = 'Yes';
    },
    setFcmToken: (state, { fcmToken }) => {
      state.fcmToken = fcmToken;
    },
    getNotificationSettingRequest: (state) => {
      state.error = '';
    },
    getNotificationSettingSuccess: storeNotificationSetting,
    getNotificationSettingFailure: fail,
    updateNotificationSettingRequest: (state, { send_notification }) => {
      begin(state);
      state.notificationEnabled = send_notification !== 0;
    },
    updateNotificationSettingSuccess: storeNotificationSetting,
    updateNotificationSettingFailure: fail,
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
    logoutSuccess: withoutUser,
    refreshTokenRequest: (state) => {
      state.fetching = false;
    },
    refreshTokenSuccess: (state, { token, expiry }) => {
      if (!state.authToken) return;
      state.authToken = token;
      state.expiry = expiry;
    },
    refreshTokenFailure: fail,
    setConfigSetting: (state, { config }) => {
      state.config = { ...state.config, ...config };
    },
  },
});
