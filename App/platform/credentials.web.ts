import type { BiometryKind, Credentials } from './credentials';
import { CredentialsError, type CredentialsProblem } from './credentialsError';

/** A browser has no secure store, so the entries lie open: this twin is for development and tests. */
const keyOf = (service = 'default') => `zellora:dev-credentials:${service}`;

type Controls = {
  biometry: BiometryKind | undefined;
  /** While set, no entry can be read or written. */
  problem: CredentialsProblem | undefined;
};

function check() {
  if (credentials.problem) throw new CredentialsError(credentials.problem, 'The secure store does not open');
}

export const credentials: Credentials & Controls = {
  biometry: 'Fingerprint',
  problem: undefined,
  async read(service) {
    check();
    const entry = localStorage.getItem(keyOf(service));
    return entry === null ? undefined : JSON.parse(entry);
  },
  async write(service, { username, password }) {
    check();
    localStorage.setItem(keyOf(service), JSON.stringify({ username, password }));
  },
  remove: async (service) => localStorage.removeItem(keyOf(service)),
  biometryKind: async () => credentials.biometry,
  canUseBiometry: async () => credentials.biometry !== undefined,
};
