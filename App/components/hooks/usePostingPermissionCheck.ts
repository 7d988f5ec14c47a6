import { useNavigation } from '@react-navigation/native';
import { useContext } from 'react';
import { AlertContext } from '@/components/alert/AlertProvider';
import { NAVIGATION_SCREENS } from '@/config/RouteConstants';
import { t } from '@/i18n/translate';
import type { Id } from '@/services/records/schema';
import { runWhenScreenFocused } from '@/services/runWhenScreenFocused';
import { UserInfoSelector } from '@/store/auth/selectors';
import { ClassifiedCreateActions, ClassifiedCreateTypes } from '@/store/posting/slice';
import { ResendSmsVerificationActions } from '@/store/signUp/slice';
import { useAppDispatch, useAppSelector } from './storeHooks';
import { useReduxRequest } from './useReduxRequest';

/**
 * Checks whether the user may post ads in a category. If not, an alert shows the reason. If the reason is an unverified
 * phone number, the alert offers to verify the number.
 */
export function usePostingPermissionCheck() {
  const dispatch = useAppDispatch();
  const navigation = useNavigation();
  const { showAlert } = useContext(AlertContext);
  const { userInfo } = useAppSelector(UserInfoSelector);
  const { CHECK_STATUS_SUCCESS, CHECK_STATUS_FAILED } = ClassifiedCreateTypes;
  const { busy, send } = useReduxRequest({ success: CHECK_STATUS_SUCCESS, failure: CHECK_STATUS_FAILED });

  const openVerification = () => {
    const { phone, uid = '' } = userInfo ?? {};
    // Without a number, the user first has to add one to the profile.
    if (!phone) return navigation.navigate(NAVIGATION_SCREENS.profileScreen);
    dispatch(ResendSmsVerificationActions.resendSmsVerificationRequest(uid));
    navigation.navigate(NAVIGATION_SCREENS.verificationScreen, { userData: { phone }, isVerifying: true });
  };
  return {
    isChecking: busy,
    check: (categoryId: Id, path: readonly Id[], onAllowed: () => void) =>
      send(ClassifiedCreateActions.checkStatusRequest(categoryId, path), {
        onSuccess: () => runWhenScreenFocused(navigation, onAllowed),
        onFailure: (title, { verification_status }) => {
          const isUnverified = verification_status === false;
          const resetStatus = () => void dispatch(ClassifiedCreateActions.resetCheckStatus());
          showAlert({
            title,
            rightBtnText: t(isUnverified ? 'alertZel:verify' : 'alertZel:ok'),
            cancelBtn: isUnverified ? t('alertZel:cancel') : '',
            swapColors: true,
            action: () => {
              resetStatus();
              if (isUnverified) openVerification();
            },
            onCancel: resetStatus,
          });
        },
      }),
  };
}
