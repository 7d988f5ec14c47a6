import type { Id } from '@/services/records/schema';
import { clearLoadingState, createEmptyPayload, createErrorPayload, feature, setError, startLoading } from '../feature';

export interface RegistrationPayload {
  username: string;
  password: string;
  email: string;
  device_type: string;
  birthday?: string;
  phone?: string;
  gender?: Id;
  nationality?: Id;
  picture_fid?: Id;
  picture_height?: Id;
  picture_width?: Id;
}

const initialState = { fetching: false, error: '' };

export const {
  Actions: RegistrationActions,
  Types: RegistrationType,
  Reducer: RegistrationReducer,
} = feature({
  state: initialState,
  actions: {
    sendRegistrationRequest: (userData: RegistrationPayload) => ({ userData }),
    registrationSuccess: createEmptyPayload,
    registrationFailure: createErrorPayload,
    resetRegistrationError: createEmptyPayload,
  },
  on: {
    sendRegistrationRequest: startLoading,
    registrationSuccess: clearLoadingState,
    registrationFailure: setError,
    resetRegistrationError: clearLoadingState,
  },
});

interface SmsVerification {
  code: string;
  user_id: Id;
  /** True if the user verifies the number of an existing account, false during the registration. */
  isVerifying: boolean;
}

export const {
  Actions: SmsVerificationActions,
  Types: SmsVerificationType,
  Reducer: SmsVerificationReducer,
} = feature({
  state: initialState,
  actions: {
    smsVerificationRequest: (data: SmsVerification) => ({ data }),
    smsVerificationSuccess: createEmptyPayload,
    smsVerificationFailure: createErrorPayload,
    resetSmsVerificationError: createEmptyPayload,
  },
  on: {
    smsVerificationRequest: startLoading,
    smsVerificationSuccess: clearLoadingState,
    smsVerificationFailure: setError,
    resetSmsVerificationError: clearLoadingState,
  },
});

export const {
  Actions: ResendSmsVerificationActions,
  Types: ResendSmsVerificationType,
  Reducer: ResendSmsVerificationReducer,
} = feature({
  state: initialState,
  actions: {
    resendSmsVerificationRequest: (user_id: Id) => ({ user_id }),
    resendSmsVerificationSuccess: createEmptyPayload,
    resendSmsVerificationFailure: createErrorPayload,
    resetResendVerificationError: createEmptyPayload,
  },
  on: {
    resendSmsVerificationRequest: startLoading,
    resendSmsVerificationSuccess: clearLoadingState,
    resendSmsVerificationFailure: setError,
    resetResendVerificationError: clearLoadingState,
  },
});
