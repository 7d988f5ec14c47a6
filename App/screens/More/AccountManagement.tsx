import { memo, useContext } from 'react';
import { AlertContext } from '@/components/alert/AlertProvider';
import { useAppSelector } from '@/components/hooks/storeHooks';
import { useReduxRequest } from '@/components/hooks/useReduxRequest';
import { ScreenLayout } from '@/components/ScreenLayout';
import { ICON_TYPES } from '@/config/CommonEnums';
import { formDrafts } from '@/forms/formDrafts';
import { t } from '@/i18n/translate';
import { LoggedInSelector, LoginSelector } from '@/store/auth/selectors';
import { AuthActions, AuthTypes } from '@/store/auth/slice';
import { MenuRows } from './MenuRows';

export default memo(function AccountManagement() {
  const { showAlert } = useContext(AlertContext);
  const { fetching } = useAppSelector(LoginSelector);
  const signedIn = useAppSelector(LoggedInSelector);
  const userId = useAppSelector(({ auth }) => auth.auth?.uid);
  const closeRequest = useReduxRequest({
    success: AuthTypes.CLOSE_ACCOUNT_SUCCESS,
    failure: AuthTypes.CLOSE_ACCOUNT_FAILURE,
    reset: AuthActions.resetError,
  });

  const confirmClosing = () =>
    showAlert({
      title: t('alertZel:closeAccountAlert'),
      rightBtnText: t('alertZel:yes'),
      cancelBtn: t('alertZel:no'),
      action: () =>
        closeRequest.send(AuthActions.closeAccountRequest(), { onSuccess: () => formDrafts.remove({ user: userId }) }),
    });
  return (
    <ScreenLayout
      header={{ headerTitle: t('accountManageScreen:headerTitle') }}
      // After the account has been closed, the user is signed out, and the app is about to close this screen.
      busy={fetching || closeRequest.busy || !signedIn}
    >
      <MenuRows
        rows={[
          {
            text: 'accountManageScreen:closeAccount',
            icon: 'account-remove-outline',
            iconType: ICON_TYPES.MaterialCommunityIcons,
            action: confirmClosing,
          },
        ]}
      />
    </ScreenLayout>
  );
});
