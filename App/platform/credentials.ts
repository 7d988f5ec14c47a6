import { Platform } from 'react-native';
import * as Keychain from 'react-native-keychain';
import { CredentialsError, type CredentialsProblem } from './credentialsError';

export type Credential = { username: string; password: string };

/** What the user must show before an entry opens: nothing, or a biometry or else the passcode. */
export type Protection = 'none' | 'biometryOrPasscode';

type Prompt = { title: string; description?: string };

export type BiometryKind = 'TouchID' | 'FaceID' | 'OpticID' | 'Fingerprint' | 'Face' | 'Iris';

/** The secure store: one user name and secret for each service name; no name means the default entry. */
export type Credentials = {
  /**
   * Undefined when nothing is stored, or nothing that can ever be read again; rejects with a `CredentialsError` when an
   * entry could not be read this time.
   */
  read(service?: string, protection?: Protection, prompt?: Prompt): Promise<Credential | undefined>;
  /** Asks the user for nothing, and rejects when the entry was not stored. */
  write(service: string | undefined, credential: Credential, protection?: Protection): Promise<void>;
  remove(service?: string): Promise<void>;
  biometryKind(): Promise<BiometryKind | undefined>;
  /** Whether an iPhone could open an entry behind a biometry; Android only tells the kind. */
  canUseBiometry(): Promise<boolean>;
};

const { ACCESS_CONTROL, ACCESSIBLE, ERROR_CODE, STORAGE_TYPE } = Keychain;

/** The prompt of Android 9 and 10 cannot offer the passcode beside a biometry, and fails when it should. */
const hasNarrowPrompt = Platform.OS === 'android' && Platform.Version > 27 && Platform.Version < 30;

const locked = {
  accessControl: hasNarrowPrompt
    ? ACCESS_CONTROL.BIOMETRY_CURRENT_SET
    : ACCESS_CONTROL.BIOMETRY_CURRENT_SET_OR_DEVICE_PASSCODE,
  // Android's other storage wants the finger at writing, too.
  storage: STORAGE_TYPE.RSA,
};

const problems: Partial<Record<string, CredentialsProblem>> = {
  [ERROR_CODE.BIOMETRIC_LOCKOUT]: 'locked',
  [ERROR_CODE.BIOMETRIC_LOCKOUT_PERMANENT]: 'lockedOut',
  [ERROR_CODE.AUTH_CANCELED]: 'cancelled',
};

/** What Android says when it has thrown the key away, as it does when the phone's lock is taken off. */
const KEY_LOST: readonly string[] = [ERROR_CODE.AUTH_INVALIDATED, ERROR_CODE.INTERNAL_ERROR];

function options(service: string | undefined, protection: Protection = 'none', prompt?: Prompt) {
  return { service, authenticationPrompt: prompt, ...(protection === 'none' ? {} : locked) };
}

function readable(error: Error & { code?: string }) {
  return new CredentialsError(problems[error.code ?? ''] ?? 'other', error.message);
}

export const credentials: Credentials = {
  async read(service, protection, prompt) {
    const found = await Keychain.getGenericPassword(options(service, protection, prompt)).catch((error) => {
      if (protection === 'biometryOrPasscode' && KEY_LOST.includes(error.code)) return false as const;
      throw readable(error);
    });
    return found ? { username: found.username, password: found.password } : undefined;
  },
  async write(service, { username, password }, protection) {
    const stored = await Keychain.setGenericPassword(username, password, {
      ...options(service, protection),
      // An iPhone's backup would carry it to another phone.
      accessible: ACCESSIBLE.AFTER_FIRST_UNLOCK_THIS_DEVICE_ONLY,
    });
    if (!stored) throw new CredentialsError('other', 'The secure store refused the entry');
  },
  async remove(service) {
    await Keychain.resetGenericPassword({ service });
  },
  biometryKind: async () => (await Keychain.getSupportedBiometryType()) ?? undefined,
  // Android would never answer.
  canUseBiometry: async () =>
    Platform.OS === 'ios' &&
    Keychain.canImplyAuthentication({ authenticationType: Keychain.AUTHENTICATION_TYPE.BIOMETRICS }),
};
