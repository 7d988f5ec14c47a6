import { CredentialsError, type CredentialsErrorCode } from './credentialsError';
import type { BiometryKind, SecureStorage } from './secureStorage';

/** Credentials are stored unencrypted, for development and tests only: browsers have no secure storage. */
const getStorageKey = (service = 'default') => `zellora:dev-credentials:${service}`;

type TestControls = {
  biometry: BiometryKind | undefined;
  /** While set, `read` and `write` reject with this error. */
  problem: CredentialsErrorCode | undefined;
};

function throwSimulatedError() {
  if (secureStorage.problem) throw new CredentialsError(secureStorage.problem, 'The secure store does not open');
}

export const secureStorage: SecureStorage & TestControls = {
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
  biometryKind: async () => secureStorage.biometry,
  canUseBiometry: async () => secureStorage.biometry !== undefined,
};
