import { useContext, useEffect, useState } from 'react';
import { AlertContext } from '@/components/alert/AlertProvider';
import { alertOptions } from '@/components/alert/alertOptions';
import { ANALYTICS_EVENT_PARAM } from '@/config/AnalyticsConstants';
import { KeychainService } from '@/config/RouteConstants';
import { t } from '@/i18n/translate';
import { type BiometryKind, type Credential, credentials } from '@/platform/credentials';
import { CredentialsError, type CredentialsProblem } from '@/platform/credentialsError';
import { __iOS__ } from '@/platform/flags';
import { whenFocused } from '@/platform/windowFocus';
import { type AlertKey, flashAlert } from '@/utils/alertRequest';
import { faceIdPermissionIOS } from '@/utils/permissions';

const KINDS: readonly (BiometryKind | undefined)[] = ['TouchID', 'Fingerprint', 'FaceID', 'Face'];

async function hasBiometrics() {
  try {
    return (await credentials.canUseBiometry()) || KINDS.includes(await credentials.biometryKind());
  } catch {
    return false;
  }
}

const LOCKOUTS: Partial<Record<CredentialsProblem, AlertKey>> = {
  locked: 'biometricFailed',
  lockedOut: 'biometricDisabled',
};

type SignIn = (values: { userName: string; userPass: string; loginMedium: string }) => void;

/** The sign-in with what the phone keeps behind a finger, a face or its passcode. */
export function useBiometrics(loginAction: SignIn, focusName: () => void) {
  const { showAlert } = useContext(AlertContext);
  const [isBiometric, setBiometric] = useState(true);
  const [scanFinger, setScanFinger] = useState(false);

  useEffect(() => {
    void hasBiometrics().then(setBiometric);
  }, []);

  const loginWithBiometrics = async () => {
    const prompt = { title: 'Authenticate to login', description: t('registration:biometricDesc') };
    let stored: Credential | undefined;
    try {
      stored = await credentials.read(KeychainService.FINGERPRINT, 'biometryOrPasscode', prompt);
    } catch (error) {
      const lockout = error instanceof CredentialsError && LOCKOUTS[error.problem];
      if (lockout) {
        flashAlert({ title: lockout });
        whenFocused(focusName);
      }
      return;
    }
    if (stored)
      return loginAction({
        userName: stored.username,
        userPass: stored.password,
        loginMedium: ANALYTICS_EVENT_PARAM.BIOMETRICS,
      });
    showAlert({
      ...alertOptions({ title: t('common:noCredentials'), action: () => whenFocused(focusName) }),
      description: t('common:loginCredentials'),
    });
  };

  const permissionCheck = async () => {
    setScanFinger(true);
    if (__iOS__) await faceIdPermissionIOS(loginWithBiometrics, (request) => showAlert(alertOptions(request)));
    else await loginWithBiometrics();
    setScanFinger(false);
  };
  return { isBiometric, scanFinger, permissionCheck };
}
