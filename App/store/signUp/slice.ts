import type { Id } from '@/services/records/schema';
import { emptyPayload, errorPayload, feature, setError, setFetching, setIdle } from '../feature';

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
    registrationSuccess: emptyPayload,
    registrationFailure: errorPayload,
    resetRegistrationError: emptyPayload,
  },
  on: {
    sendRegistrationRequest: setFetching,
    registrationSuccess: setIdle,
    registrationFailure: setError,
    resetRegistrationError: setIdle,
  },
});

/** `isVerifying` is true if an existing account verifies its phone number, and false right after the registration. */
interface SmsVerification {
  code: string;
  user_id: Id;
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
    smsVerificationSuccess: emptyPayload,
    smsVerificationFailure: errorPayload,
    resetSmsVerificationError: emptyPayload,
  },
  on: {
    smsVerificationRequest: setFetching,
    smsVerificationSuccess: setIdle,
    smsVerificationFailure: setError,
    resetSmsVerificationError: setIdle,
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
    resendSmsVerificationSuccess: emptyPayload,
    resendSmsVerificationFailure: errorPayload,
    resetResendVerificationError: emptyPayload,
  },
  on: {
    resendSmsVerificationRequest: setFetching,
    resendSmsVerificationSuccess: setIdle,
    resendSmsVerificationFailure: setError,
    resetResendVerificationError: setIdle,
  },
});
