import { KeychainService } from '@/config/RouteConstants';
import { crashReports } from '@/platform/crashReports';
import { secureStorage } from '@/platform/secureStorage';

const { CODE: NON_BIOMETRIC_ENTRY, FINGERPRINT: BIOMETRIC_ENTRY } = KeychainService;
/** Earlier versions of the app stored the password in the keychain's default entry, which has no name. */
const DEFAULT_ENTRY = undefined;

const removeEntry = (entry: string | undefined) => secureStorage.remove(entry).catch(crashReports.record);

/** Removes the password from the entries that can be read without a fingerprint. */
export function removeNonBiometricPassword() {
  return Promise.all([removeEntry(DEFAULT_ENTRY), removeEntry(NON_BIOMETRIC_ENTRY)]);
}

export const removeStoredPassword = () => Promise.all([removeNonBiometricPassword(), removeEntry(BIOMETRIC_ENTRY)]);

/**
 * Stores the credentials twice: for fingerprint sign-in, and for checking the old password when the user changes it. A
 * phone without a passcode can't store them, so errors are reported but not thrown.
 */
export async function storePassword(username: string, password: string) {
  await removeStoredPassword();
  const credential = { username, password };
  await Promise.all([
    secureStorage.write(NON_BIOMETRIC_ENTRY, credential).catch(crashReports.record),
    secureStorage.write(BIOMETRIC_ENTRY, credential, 'biometryOrPasscode').catch(crashReports.record),
  ]);
}

export async function updateStoredPassword(newPassword: string) {
  const storedCredential = await secureStorage.read(NON_BIOMETRIC_ENTRY).catch(crashReports.record);
  if (storedCredential) await storePassword(storedCredential.username, newPassword);
}
