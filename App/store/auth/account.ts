import { call, put, select } from 'typed-redux-saga';
import { ANALYTICS_EVENT } from '@/config/AnalyticsConstants';
import { t } from '@/i18n/translate';
import { sendRequest } from '@/services/callServer';
import { firebaseAnalyticsEvent } from '@/utils/analytics';
import { showFlashMessage } from '@/utils/flash';
import { IAdDetailActions } from '../adDetail/slice';
import { type ApiClients, setBearerToken } from '../apiClients';
import { sendRequestAndCheckStatus, throwRequestRejected } from '../backEnds/requestFailures';
import { UserActiveAdActions, UserDraftAdActions, UserHistoryAdActions } from '../myAds/slice';
import { ProfileImageActions } from '../profileImage/slice';
import type { RootState } from '../RootReducers';
import { reportErrorAndGetMessage } from '../reportError';
import { AuthActions } from './slice';
import { removeStoredPassword, updateStoredPassword } from './storedPassword';

/**
 * Clears the uploaded profile picture after the request that has sent it, so that the next request doesn't send it
 * again.
 */
export function* clearUploadedImage() {
  const { sourceFile } = yield* select((state: RootState) => state.profileImageUpload);
  if (sourceFile) yield* put(ProfileImageActions.resetImageState());
}

export function* updateUserRequest(
  { main }: ApiClients,
  { userData }: ReturnType<typeof AuthActions.updateProfileRequest>,
) {
  try {
    const response = yield* sendRequest(main.updateProfile, userData);
    // Some failures arrive with HTTP status 200. A response without a `status` has succeeded if it contains the user.
    const status = response.status ?? Boolean(response.user);
    if (!status) throwRequestRejected(response.message);
    if (userData.password) yield* call(updateStoredPassword, userData.password);
    const { auth: currentUser = {} } = yield* select((state: RootState) => state.auth);
    yield* put(AuthActions.updateProfileSuccess(response.user ?? currentUser, status));
    yield* clearUploadedImage();
  } catch (error) {
    yield* put(AuthActions.updateProfileFailure(reportErrorAndGetMessage(error)));
  }
}

export function* accountClose(clients: ApiClients) {
  const user = yield* select((state: RootState) => state.auth.auth);
  try {
    yield* sendRequestAndCheckStatus(clients.main.closeAccount, {}, { defaultStatus: true });
  } catch (error) {
    yield* put(AuthActions.closeAccountFailure(reportErrorAndGetMessage(error)));
    return;
  }
  void removeStoredPassword();
  setBearerToken(clients, '');
  firebaseAnalyticsEvent(ANALYTICS_EVENT.ACCOUNT_CLOSED, { userId: String(user?.uid ?? '') });
  // Remove the user's own ads now: `closeAccountSuccess` clears the user ids, so the sign-out couldn't find these ads.
  yield* put(IAdDetailActions.removeOwnerAdsDetail(user?.uid, user?.zelnext_user_id));
  yield* put(AuthActions.closeAccountSuccess(true));
  yield* put(UserActiveAdActions.userActiveAdReset());
  yield* put(UserDraftAdActions.userDraftAdItemsReset());
  yield* put(UserHistoryAdActions.userHistoryAdReset());
  showFlashMessage({ message: t('alertZel:accountClosed') });
  yield* put(AuthActions.logoutRequest());
}

/** The server sends the number 0 for "off"; any other value means "on". */
const isOn = (setting: unknown) => setting !== 0;

export function* getNotificationSettingRequest({ main }: ApiClients) {
  try {
    const setting = yield* sendRequest(main.getNotificationSetting, null, { showError: true });
    yield* put(AuthActions.getNotificationSettingSuccess(isOn(setting.send_notification)));
  } catch (error) {
    yield* put(AuthActions.getNotificationSettingFailure(reportErrorAndGetMessage(error)));
  }
}

export function* updateNotificationSettingRequest(
  { main }: ApiClients,
  { send_notification }: ReturnType<typeof AuthActions.updateNotificationSettingRequest>,
) {
  try {
    yield* sendRequest(main.updateNotificationSetting, { send_notification }, { showError: true });
    yield* put(AuthActions.updateNotificationSettingSuccess(isOn(send_notification)));
  } catch (error) {
    yield* put(AuthActions.updateNotificationSettingFailure(reportErrorAndGetMessage(error)));
  }
}
