import { offerEndpoints } from '@rewards/forStore';
import { all, call, put } from 'typed-redux-saga';
import { ANALYTICS_EVENT_PARAM } from '@/config/AnalyticsConstants';
import { t } from '@/i18n/translate';
import { callServer } from '@/services/callServer';
import { initiateQuery } from '@/services/initiateQuery';
import type { AuthSessionResponse } from '@/services/records/users';
import { firebaseAnalyticsEvent } from '@/utils/analytics';
import type { Clients } from '../clients';
import { failureMessage } from '../failureMessage';
import { keepPassword } from './keptPassword';
import { AuthActions } from './slice';
import { registerPlayer, setBearer } from './tasks';

/** The clients get the token first, because `loginSuccess` triggers requests that must already carry it. */
export function* startSession(clients: Clients, { token, user, expiry }: AuthSessionResponse) {
  setBearer(clients, token);
  yield* put(AuthActions.loginSuccess(token, user, expiry));
}

export function* login(
  clients: Clients,
  { username, password, device_type, loginMedium }: ReturnType<typeof AuthActions.loginRequest>,
) {
  try {
    const { res } = yield* callServer(clients.main.login, { username, password, device_type }, false, true);
    yield* startSession(clients, res);
    firebaseAnalyticsEvent(ANALYTICS_EVENT_PARAM.LOGIN, { userId: String(res.user.uid), loginMedium });
    yield* registerPlayer(res.user);
    yield* all([
      call(keepPassword, username, password),
      initiateQuery(offerEndpoints.getDashboardSummary, { authToken: res.token }),
    ]);
  } catch (error) {
    yield* put(AuthActions.loginFailure(failureMessage(error)));
  }
}

/** The server sends no error message for an unknown user name, so the app provides one. */
export function* forgetPassword({ main }: Clients, { name }: ReturnType<typeof AuthActions.passwordReq>) {
  try {
    const unknownUserMessage = t('registration:forgetPasswordError', { name });
    const { res } = yield* callServer(main.passwordReq, { name }, false, true, '', undefined, unknownUserMessage);
    yield* put(AuthActions.passwordReqSuccess(res.message ?? ''));
  } catch (error) {
    yield* put(AuthActions.passwordReqFailure(failureMessage(error)));
  }
}
