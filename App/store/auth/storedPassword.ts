import { KeychainService } from '@/config/RouteConstants';
import { crashReports } from '@/platform/crashReports';
import { credentials } from '@/platform/credentials';

const { CODE, FINGERPRINT } = KeychainService;

/**
 * These keychain entries can be read without a fingerprint. Earlier versions of the app stored one without a service
 * name.
 */
const UNPROTECTED_ENTRIES = [undefined, CODE];

const reportErrors = <Result>(operations: Promise<Result>[]) =>
  Promise.all(operations.map((operation) => operation.catch(crashReports.record)));

const removeEntries = (entries: (string | undefined)[]) =>
  reportErrors(entries.map((entry) => credentials.remove(entry)));

export const removeStoredPassword = () => removeEntries([...UNPROTECTED_ENTRIES, FINGERPRINT]);

/** Removes the entries that can be read without a fingerprint. The entry for the next fingerprint sign-in stays. */
export const removeUnprotectedPassword = () => removeEntries(UNPROTECTED_ENTRIES);

/**
 * Stores the credentials for fingerprint sign-in and for changing the password. Errors are only reported: a phone
 * without a passcode can't store them.
 */
export async function storePassword(username: string, password: string) {
  await removeStoredPassword();
  const credential = { username, password };
  await reportErrors([
    credentials.write(CODE, credential),
    credentials.write(FINGERPRINT, credential, 'biometryOrPasscode'),
  ]);
}

/** Replaces the password in the stored credentials. Does nothing if none are stored. */
export async function updateStoredPassword(password: string) {
  const [storedCredential] = await reportErrors([credentials.read(CODE)]);
  if (storedCredential) await storePassword(storedCredential.username, password);
}
