import * as Keychain from 'react-native-keychain';
import { CredentialsError, type CredentialsProblem } from './credentialsError';

export type Credential = { username: string; password: string };

/** What the user must show before an entry opens: nothing, a biometry or the passcode, or a biometry alone. */
export type Protection = 'none' | 'biometryOrPasscode' | 'biometry';

export type Prompt = { title: string; description?: string };

export type BiometryKind = 'TouchID' | 'FaceID' | 'OpticID' | 'Fingerprint' | 'Face' | 'Iris';

/** The secure store: one user name and secret for each service name; no name means the default entry. */
export type Credentials = {
  /** Undefined when nothing is stored; rejects with a `CredentialsError` when an entry could not be read. */
  read(service?: string, protection?: Protection, prompt?: Prompt): Promise<Credential | undefined>;
  /** Rejects when the entry was not stored. */
  write(service: string | undefined, credential: Credential, protection?: Protection, prompt?: Prompt): Promise<void>;
  remove(service?: string): Promise<void>;
  biometryKind(): Promise<BiometryKind | undefined>;
  /** Whether an iPhone could open an entry behind a biometry; Android only tells the kind. */
  canUseBiometry(): Promise<boolean>;
};

const { ACCESS_CONTROL, ACCESSIBLE, ERROR_CODE } = Keychain;

const accessControl = {
  none: undefined,
  biometryOrPasscode: ACCESS_CONTROL.BIOMETRY_CURRENT_SET_OR_DEVICE_PASSCODE,
  biometry: ACCESS_CONTROL.BIOMETRY_ANY,
};

const problems: Partial<Record<string, CredentialsProblem>> = {
  [ERROR_CODE.BIOMETRIC_LOCKOUT]: 'locked',
  [ERROR_CODE.BIOMETRIC_LOCKOUT_PERMANENT]: 'lockedOut',
  [ERROR_CODE.AUTH_CANCELED]: 'cancelled',
};

function options(service: string | undefined, protection: Protection = 'none', prompt?: Prompt) {
  return { service, accessControl: accessControl[protection], authenticationPrompt: prompt };
}

function readable(error: Error & { code?: string }) {
  return new CredentialsError(problems[error.code ?? ''] ?? 'other', error.message);
}

export const credentials: Credentials = {
  async read(service, protection, prompt) {
    const found = await Keychain.getGenericPassword(options(service, protection, prompt)).catch((error) => {
      throw readable(error);
    });
    return found ? { username: found.username, password: found.password } : undefined;
  },
  async write(service, { username, password }, protection, prompt) {
    const stored = await Keychain.setGenericPassword(username, password, {
      ...options(service, protection, prompt),
      // An iPhone's backup would carry it to another phone.
      accessible: ACCESSIBLE.AFTER_FIRST_UNLOCK_THIS_DEVICE_ONLY,
    });
    if (!stored) throw new CredentialsError('other', 'The secure store refused the entry');
  },
  async remove(service) {
    await Keychain.resetGenericPassword({ service });
  },
  biometryKind: async () => (await Keychain.getSupportedBiometryType()) ?? undefined,
  canUseBiometry: () =>
    Keychain.canImplyAuthentication({ authenticationType: Keychain.AUTHENTICATION_TYPE.BIOMETRICS }),
};
