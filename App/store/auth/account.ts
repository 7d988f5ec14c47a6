import { call, put, select } from 'typed-redux-saga';
import { ANALYTICS_EVENT } from '@/config/AnalyticsConstants';
import { t } from '@/i18n/translate';
import { callServer } from '@/services/callServer';
import { firebaseAnalyticsEvent } from '@/utils/analytics';
import { showFlashMessage } from '@/utils/flash';
import { IAdDetailActions } from '../adDetail/slice';
import { confirmed, refuse } from '../backEnds/ask';
import type { Clients } from '../clients';
import { failureMessage } from '../failureMessage';
import { UserActiveAdActions, UserDraftAdActions, UserHistoryAdActions } from '../myAds/slice';
import { ProfileImageActions } from '../profileImage/slice';
import type { RootState } from '../RootReducers';
import { keepNewPassword, removePassword } from './keptPassword';
import { AuthActions } from './slice';
import { setBearer } from './tasks';

/** An uploaded picture belongs to one request, and has done its work with it. */
export function* clearUploadedImage() {
  const { sourceFile } = yield* select((state: RootState) => state.profileImageUpload);
  if (sourceFile) yield* put(ProfileImageActions.resetImageState());
}

export function* updateUserRequest(
  { main }: Clients,
  { userData }: ReturnType<typeof AuthActions.updateProfileRequest>,
) {
  try {
    const { res } = yield* callServer(main.updateProfile, userData, false, true);
    // Some refusals come as a success.
    if (!(res.status ?? res.user)) refuse(res.message);
    if (userData.password) yield* call(keepNewPassword, userData.password);
    const { auth: known = {} } = yield* select((state: RootState) => state.auth);
    yield* put(AuthActions.updateProfileSuccess(res.user ?? known, true));
    yield* clearUploadedImage();
  } catch (error) {
    yield* put(AuthActions.updateProfileFailure(failureMessage(error)));
  }
}

/** Ends with the sign-out, also when the screen that asked has been left. */
export function* accountClose(clients: Clients) {
  const user = yield* select((state: RootState) => state.auth.auth);
  try {
    yield* confirmed(clients.main.closeAccount, {}, true);
  } catch (error) {
    yield* put(AuthActions.closeAccountFailure(failureMessage(error)));
    return;
  }
  void removePassword();
  setBearer(clients, '');
  firebaseAnalyticsEvent(ANALYTICS_EVENT.ACCOUNT_CLOSED, { userId: String(user?.uid ?? '') });
  // The sign-out would not know any more whose ads they are.
  yield* put(IAdDetailActions.removeOwnerAdsDetail(user?.uid, user?.zelnext_user_id));
  yield* put(AuthActions.closeAccountSuccess(true));
  yield* put(UserActiveAdActions.userActiveAdReset());
  yield* put(UserDraftAdActions.userDraftAdItemsReset());
  yield* put(UserHistoryAdActions.userHistoryAdReset());
  showFlashMessage({ message: t('alertZel:accountClosed') });
  yield* put(AuthActions.logoutRequest());
}

/** Only the number 0 means no. */
const isOn = (setting: unknown) => setting !== 0;

export function* getNotificationSettingRequest({ main }: Clients) {
  try {
    const { res } = yield* callServer(main.getNotificationSetting, null, true);
    yield* put(AuthActions.getNotificationSettingSuccess(isOn(res.send_notification)));
  } catch (error) {
    yield* put(AuthActions.getNotificationSettingFailure(failureMessage(error)));
  }
}

export function* updateNotificationSettingRequest(
  { main }: Clients,
  { send_notification }: ReturnType<typeof AuthActions.updateNotificationSettingRequest>,
) {
  try {
    yield* callServer(main.updateNotificationSetting, { send_notification }, true, true);
    yield* put(AuthActions.updateNotificationSettingSuccess(isOn(send_notification)));
  } catch (error) {
    yield* put(AuthActions.updateNotificationSettingFailure(failureMessage(error)));
  }
}
