import { KeychainService } from '@/config/RouteConstants';
import { crashReports } from '@/platform/crashReports';
import { credentials } from '@/platform/credentials';

const { CODE, FINGERPRINT } = KeychainService;

/** No finger is asked for these. The one without a name is an earlier version's. */
const OPEN = [undefined, CODE];

const inPeace = <Result>(steps: Promise<Result>[]) => Promise.all(steps.map((step) => step.catch(crashReports.record)));

const remove = (entries: (string | undefined)[]) => inPeace(entries.map((entry) => credentials.remove(entry)));

export const removePassword = () => remove([...OPEN, FINGERPRINT]);

/** Leaves what the next sign-in by finger needs. */
export const removeOpenPassword = () => remove(OPEN);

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
