import { call, put } from 'typed-redux-saga';
import { analytics } from '@/platform/analytics';
import { callServer } from '@/services/callServer';
import { clearUploadedImage } from '../auth/account';
import { keepPassword } from '../auth/keptPassword';
import { startSession } from '../auth/signIn';
import { AuthActions } from '../auth/slice';
import { registerPlayer } from '../auth/tasks';
import type { Clients } from '../clients';
import { failureMessage, recordFailure } from '../failureMessage';
import { RegistrationActions, ResendSmsVerificationActions, SmsVerificationActions } from './slice';

export function* registrationUser(
  clients: Clients,
  { userData }: ReturnType<typeof RegistrationActions.sendRegistrationRequest>,
) {
  try {
    const { res } = yield* callServer(clients.main.registrationApi, { ...userData, ignore_mobile: true });
    yield* startSession(clients, res);
    yield* put(RegistrationActions.registrationSuccess());
    yield* clearUploadedImage();
    analytics.event('sign_up', { method: 'email' });
    yield* registerPlayer(res.user);
    yield* call(keepPassword, userData.username, userData.password);
  } catch (error) {
    yield* put(RegistrationActions.registrationFailure(failureMessage(error)));
  }
}

export function* smsVerification(
  { main }: Clients,
  { data }: ReturnType<typeof SmsVerificationActions.smsVerificationRequest>,
) {
  try {
    yield* callServer(main.smsVerificationApi, data, false, true);
    yield* put(AuthActions.verifiedUserProfile());
    yield* put(SmsVerificationActions.smsVerificationSuccess());
  } catch (error) {
    recordFailure(error);
    yield* put(SmsVerificationActions.smsVerificationFailure('SMS verification failed. Try again later'));
  }
}

export function* resendSmsVerification(
  { main }: Clients,
  { user_id }: ReturnType<typeof ResendSmsVerificationActions.resendSmsVerificationRequest>,
) {
  try {
    yield* callServer(main.resendSmsVerificationApi, { user_id }, false, true);
    yield* put(ResendSmsVerificationActions.resendSmsVerificationSuccess());
  } catch (error) {
    yield* put(ResendSmsVerificationActions.resendSmsVerificationFailure(failureMessage(error)));
  }
}
