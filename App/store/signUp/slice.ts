import type { Id } from '@/services/records/readers';
import { begin, end, fail, failure, feature, none } from '../feature';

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
    registrationSuccess: none,
    registrationFailure: failure,
    resetRegistrationError: none,
  },
  on: {
    sendRegistrationRequest: begin,
    registrationSuccess: end,
    registrationFailure: fail,
    resetRegistrationError: end,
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
    smsVerificationSuccess: none,
    smsVerificationFailure: failure,
    resetSmsVerificationError: none,
  },
  on: {
    smsVerificationRequest: begin,
    smsVerificationSuccess: end,
    smsVerificationFailure: fail,
    resetSmsVerificationError: end,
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
    resendSmsVerificationSuccess: none,
    resendSmsVerificationFailure: failure,
    resetResendVerificationError: none,
  },
  on: {
    resendSmsVerificationRequest: begin,
    resendSmsVerificationSuccess: end,
    resendSmsVerificationFailure: fail,
    resetResendVerificationError: end,
  },
});
