import { offerEndpoints } from '@rewards/forStore';
import { all, call, put } from 'typed-redux-saga';
import { ANALYTICS_EVENT_PARAM } from '@/config/AnalyticsConstants';
import { t } from '@/i18n/translate';
import { sendRequest } from '@/services/callServer';
import { initiateQuery } from '@/services/initiateQuery';
import type { AuthSessionResponse } from '@/services/records/users';
import { firebaseAnalyticsEvent } from '@/utils/analytics';
import { type ApiClients, setBearerToken } from '../apiClients';
import { reportErrorAndGetMessage } from '../reportError';
import { registerLoyaltyPlayer } from './sagas';
import { AuthActions } from './slice';
import { storePassword } from './storedPassword';

export function* startSession(clients: ApiClients, { token, user, expiry }: AuthSessionResponse) {
  setBearerToken(clients, token);
  yield* put(AuthActions.loginSuccess(token, user, expiry));
}

export function* login(
  clients: ApiClients,
  { username, password, device_type, loginMedium }: ReturnType<typeof AuthActions.loginRequest>,
) {
  let session: AuthSessionResponse;
  try {
    session = yield* sendRequest(clients.main.login, { username, password, device_type });
    yield* startSession(clients, session);
  } catch (error) {
    yield* put(AuthActions.loginFailure(reportErrorAndGetMessage(error)));
    return;
  }
  firebaseAnalyticsEvent(ANALYTICS_EVENT_PARAM.LOGIN, { userId: String(session.user.uid), loginMedium });
  yield* registerLoyaltyPlayer(session.user);
  yield* all([call(storePassword, username, password), initiateQuery(offerEndpoints.getDashboardSummary, {})]);
}

/** The server sends no error message for an unknown user name, so the app provides one. */
export function* forgetPassword({ main }: ApiClients, { name }: ReturnType<typeof AuthActions.passwordReq>) {
  try {
    const unknownUserMessage = t('registration:forgetPasswordError', { name });
    const { message = '' } = yield* sendRequest(main.passwordReq, { name }, { defaultMessage: unknownUserMessage });
    yield* put(AuthActions.passwordReqSuccess(message));
  } catch (error) {
    yield* put(AuthActions.passwordReqFailure(reportErrorAndGetMessage(error)));
  }
}
