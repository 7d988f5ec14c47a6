import { KeychainService } from '@/config/RouteConstants';
import { crashReports } from '@/platform/crashReports';
import { credentials } from '@/platform/credentials';

const { CODE, FINGERPRINT } = KeychainService;

/** The entry without a name is one that earlier versions wrote. */
const ENTRIES = [undefined, CODE, FINGERPRINT];

const inPeace = <Result>(steps: Promise<Result>[]) => Promise.all(steps.map((step) => step.catch(crashReports.record)));

export const removePassword = () => inPeace(ENTRIES.map((entry) => credentials.remove(entry)));

/**
 * Keeps what the sign-in by finger and the change of the password need. A phone that cannot, for want of a passcode,
 * does without.
 */
export async function keepPassword(username: string, password: string) {
  await removePassword();
  const credential = { username, password };
  await inPeace([
    credentials.write(CODE, credential),
    credentials.write(FINGERPRINT, credential, 'biometryOrPasscode'),
  ]);
}

/** The user name stays the one that signed in, be it a name or an address. */
export async function keepNewPassword(password: string) {
  const [kept] = await inPeace([credentials.read(CODE)]);
  if (kept) await keepPassword(kept.username, password);
}
