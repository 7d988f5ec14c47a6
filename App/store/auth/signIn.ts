import { offerEndpoints } from '@rewards/store/OffersApi';
import { all, call, put } from 'typed-redux-saga';
import { ANALYTICS_EVENT_PARAM } from '@/config/AnalyticsConstants';
import { t } from '@/i18n/translate';
import { callServer } from '@/services/callServer';
import { somethingWentWrong } from '@/services/failures';
import { initiateQuery } from '@/services/initiateQuery';
import type { AuthSessionResponse } from '@/services/records/users';
import { firebaseAnalyticsEvent } from '@/utils/analytics';
import type { Clients } from '../clients';
import { failureMessage } from '../failureMessage';
import { keepPassword } from './keptPassword';
import { AuthActions } from './slice';
import { registerPlayer, setBearer } from './tasks';

/** The first requests of who has just signed in must carry the token, so it goes to the clients first. */
export function* startSession(clients: Clients, session: AuthSessionResponse | undefined) {
  if (!session?.token || !session.user) throw new Error(somethingWentWrong());
  setBearer(clients, session.token);
  yield* put(AuthActions.loginSuccess(session.token, session.user, session.expiry));
  return session;
}

export function* login(
  clients: Clients,
  { username, password, device_type, loginMedium }: ReturnType<typeof AuthActions.loginRequest>,
) {
  try {
    const { res } = yield* callServer(clients.main.login, { username, password, device_type }, false, true);
    const { token, user } = yield* startSession(clients, res);
    firebaseAnalyticsEvent(ANALYTICS_EVENT_PARAM.LOGIN, { userId: String(user.uid), loginMedium });
    yield* registerPlayer(user);
    yield* all([
      call(keepPassword, username, password),
      initiateQuery(offerEndpoints.getDashboardSummary, { authToken: token }),
    ]);
  } catch (error) {
    yield* put(AuthActions.loginFailure(failureMessage(error)));
  }
}

/** The site names no reason when it does not know a name. */
export function* forgetPassword({ main }: Clients, { name }: ReturnType<typeof AuthActions.passwordReq>) {
  try {
    const unknown = t('registration:forgetPasswordError', { name });
    const { res } = yield* callServer(main.passwordReq, { name }, false, true, '', undefined, unknown);
    yield* put(AuthActions.passwordReqSuccess(res?.message ?? ''));
  } catch (error) {
    yield* put(AuthActions.passwordReqFailure(failureMessage(error)));
  }
}
