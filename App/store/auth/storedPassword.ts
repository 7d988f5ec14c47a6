import { KeychainService } from '@/config/RouteConstants';
import { crashReports } from '@/platform/crashReports';
import { secureStorage } from '@/platform/secureStorage';

const { CODE, FINGERPRINT } = KeychainService;

/**
 * Service names of the keychain entries that can be read without a fingerprint. `undefined` stands for the entry that
 * earlier versions of the app stored without a name.
 */
const UNPROTECTED_ENTRIES = [undefined, CODE];

const reportErrors = <Result>(operations: Promise<Result>[]) =>
  Promise.all(operations.map((operation) => operation.catch(crashReports.record)));

const removeEntries = (entries: (string | undefined)[]) =>
  reportErrors(entries.map((entry) => secureStorage.remove(entry)));

export const removeStoredPassword = () => removeEntries([...UNPROTECTED_ENTRIES, FINGERPRINT]);

export const removeNonBiometricPassword = () => removeEntries(UNPROTECTED_ENTRIES);

/**
 * Stores the credentials for fingerprint sign-in and for changing the password. A phone without a passcode can't store
 * them, so errors are reported but not thrown.
 */
export async function storePassword(username: string, password: string) {
  await removeStoredPassword();
  const credential = { username, password };
  await reportErrors([
    secureStorage.write(CODE, credential),
    secureStorage.write(FINGERPRINT, credential, 'biometryOrPasscode'),
  ]);
}

export async function updateStoredPassword(password: string) {
  const [storedCredential] = await reportErrors([secureStorage.read(CODE)]);
  if (storedCredential) await storePassword(storedCredential.username, password);
}
