import type { Id } from '@/services/records/readers';
import { begin, end, fail, failure, feature, none } from '../feature';

/** What a registration says of the new user; what was left out of the form is missing. */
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

const idle = { fetching: false, error: '' };

export const {
  Actions: RegistrationActions,
  Types: RegistrationType,
  Reducer: RegistrationReducer,
} = feature({
  state: idle,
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

/** `isVerifying`: an existing account verifies its phone, rather than one just made. */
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
  state: idle,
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
  state: idle,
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
