import { useContext, useEffect, useState } from 'react';
import { AlertContext } from '@/components/alert/AlertProvider';
import { toAlertOptions } from '@/components/alert/toAlertOptions';
import { ANALYTICS_EVENT_PARAM } from '@/config/AnalyticsConstants';
import { KeychainService } from '@/config/RouteConstants';
import { t } from '@/i18n/translate';
import { CredentialsError, type CredentialsErrorCode } from '@/platform/credentialsError';
import { __iOS__ } from '@/platform/flags';
import { type BiometryKind, type Credential, secureStorage } from '@/platform/secureStorage';
import { runWhenWindowFocused } from '@/platform/windowFocus';
import { type AlertTextKey, showAlertAsFlashMessage } from '@/utils/alertRequest';
import { faceIdPermissionIOS } from '@/utils/permissions';

const SUPPORTED_KINDS: readonly (BiometryKind | undefined)[] = ['TouchID', 'Fingerprint', 'FaceID', 'Face'];

async function hasBiometrics() {
  try {
    if (await secureStorage.canUseBiometry()) return true;
    // On Android, `canUseBiometry` is always false, so ask for the kind of sensor instead.
    return SUPPORTED_KINDS.includes(await secureStorage.biometryKind());
  } catch {
    return false;
  }
}

const LOCKOUT_ALERTS: Partial<Record<CredentialsErrorCode, AlertTextKey>> = {
  locked: 'biometricFailed',
  lockedOut: 'biometricDisabled',
};

type SignIn = (values: { userName: string; userPass: string; loginMedium: string }) => void;

/** Signs in with credentials that the phone protects by fingerprint, face or passcode. */
export function useBiometricSignIn(loginAction: SignIn, focusUserName: () => void) {
  const { showAlert } = useContext(AlertContext);
  const [isBiometric, setBiometric] = useState(true);
  const [scanFinger, setScanFinger] = useState(false);

  useEffect(() => {
    void hasBiometrics().then(setBiometric);
  }, []);

  const loginWithBiometrics = async () => {
    const prompt = { title: 'Authenticate to login', description: t('registration:biometricDesc') };
    let credential: Credential | undefined;
    try {
      credential = await secureStorage.read(KeychainService.FINGERPRINT, 'biometryOrPasscode', prompt);
    } catch (error) {
      const alertKey = error instanceof CredentialsError && LOCKOUT_ALERTS[error.problem];
      if (alertKey) {
        showAlertAsFlashMessage({ title: alertKey });
        runWhenWindowFocused(focusUserName);
      }
      // No message for other errors: the user has usually cancelled.
      return;
    }
    if (credential)
      return loginAction({
        userName: credential.username,
        userPass: credential.password,
        loginMedium: ANALYTICS_EVENT_PARAM.BIOMETRICS,
      });
    showAlert({
      ...toAlertOptions({ title: t('common:noCredentials'), action: () => runWhenWindowFocused(focusUserName) }),
      description: t('common:loginCredentials'),
    });
  };

  const permissionCheck = async () => {
    setScanFinger(true);
    if (__iOS__) await faceIdPermissionIOS(loginWithBiometrics, (request) => showAlert(toAlertOptions(request)));
    else await loginWithBiometrics();
    setScanFinger(false);
  };
  return { isBiometric, scanFinger, permissionCheck };
}
