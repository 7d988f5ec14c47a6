import { call, put } from 'typed-redux-saga';
import { analytics } from '@/platform/analytics';
import { sendRequest } from '@/services/callServer';
import type { AuthSessionResponse } from '@/services/records/users';
import type { ApiClients } from '../apiClients';
import { clearUploadedImage } from '../auth/account';
import { registerLoyaltyPlayer } from '../auth/sagas';
import { startSession } from '../auth/signIn';
import { AuthActions } from '../auth/slice';
import { storePassword } from '../auth/storedPassword';
import { reportErrorAndGetMessage, reportUnexpectedError } from '../reportError';
import { RegistrationActions, ResendSmsVerificationActions, SmsVerificationActions } from './slice';

export function* registrationUser(
  clients: ApiClients,
  { userData }: ReturnType<typeof RegistrationActions.sendRegistrationRequest>,
) {
  let session: AuthSessionResponse;
  try {
    session = yield* sendRequest(clients.main.registrationApi, { ...userData, ignore_mobile: true });
    yield* startSession(clients, session);
  } catch (error) {
    yield* put(RegistrationActions.registrationFailure(reportErrorAndGetMessage(error)));
    return;
  }
  yield* put(RegistrationActions.registrationSuccess());
  yield* clearUploadedImage();
  analytics.event('sign_up', { method: 'email' });
  yield* registerLoyaltyPlayer(session.user);
  yield* call(storePassword, userData.username, userData.password);
}

export function* smsVerification(
  { main }: ApiClients,
  { data }: ReturnType<typeof SmsVerificationActions.smsVerificationRequest>,
) {
  try {
    yield* sendRequest(main.smsVerificationApi, data);
    yield* put(AuthActions.verifiedUserProfile());
    yield* put(SmsVerificationActions.smsVerificationSuccess());
  } catch (error) {
    reportUnexpectedError(error);
    yield* put(SmsVerificationActions.smsVerificationFailure('SMS verification failed. Try again later'));
  }
}

export function* resendSmsVerification(
  { main }: ApiClients,
  { user_id }: ReturnType<typeof ResendSmsVerificationActions.resendSmsVerificationRequest>,
) {
  try {
    yield* sendRequest(main.resendSmsVerificationApi, { user_id });
    yield* put(ResendSmsVerificationActions.resendSmsVerificationSuccess());
  } catch (error) {
    yield* put(ResendSmsVerificationActions.resendSmsVerificationFailure(reportErrorAndGetMessage(error)));
  }
}
