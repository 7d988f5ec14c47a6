import type { BiometryKind, Credentials } from './credentials';
import { CredentialsError, type CredentialsErrorCode } from './credentialsError';

/** Credentials are stored unencrypted, for development and tests only: browsers have no secure storage. */
const getStorageKey = (service = 'default') => `zellora:dev-credentials:${service}`;

type TestControls = {
  biometry: BiometryKind | undefined;
  /** While set, `read` and `write` reject with this error. */
  problem: CredentialsErrorCode | undefined;
};

function throwSimulatedError() {
  if (credentials.problem) throw new CredentialsError(credentials.problem, 'The secure store does not open');
}

export const credentials: Credentials & TestControls = {
  biometry: 'Fingerprint',
  problem: undefined,
  async read(service) {
    throwSimulatedError();
    const entry = localStorage.getItem(getStorageKey(service));
    return entry === null ? undefined : JSON.parse(entry);
  },
  async write(service, { username, password }) {
    throwSimulatedError();
    localStorage.setItem(getStorageKey(service), JSON.stringify({ username, password }));
  },
  remove: async (service) => localStorage.removeItem(getStorageKey(service)),
  biometryKind: async () => credentials.biometry,
  canUseBiometry: async () => credentials.biometry !== undefined,
};
