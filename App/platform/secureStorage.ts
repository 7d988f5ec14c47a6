import { Platform } from 'react-native';
import * as Keychain from 'react-native-keychain';
import { CredentialsError, type CredentialsErrorCode } from './credentialsError';

export type Credential = { username: string; password: string };

/** Whether an entry can only be read after the user has passed a biometric or passcode prompt. */
export type CredentialProtection = 'none' | 'biometryOrPasscode';

type Prompt = { title: string; description?: string };

export type BiometryKind = 'TouchID' | 'FaceID' | 'OpticID' | 'Fingerprint' | 'Face' | 'Iris';

/** The system's secure storage: a user name and password per service. Without a service, the default entry is used. */
export type SecureStorage = {
  /** Undefined if there is no entry or its encryption key is lost. Other errors reject with a `CredentialsError`. */
  read(service?: string, protection?: CredentialProtection, prompt?: Prompt): Promise<Credential | undefined>;
  /** Never prompts the user. Rejects if the entry could not be stored. */
  write(service: string | undefined, credential: Credential, protection?: CredentialProtection): Promise<void>;
  remove(service?: string): Promise<void>;
  biometryKind(): Promise<BiometryKind | undefined>;
  /** Whether biometrics can unlock an entry. Always false on Android, where the library's check never resolves. */
  canUseBiometry(): Promise<boolean>;
};

const { ACCESS_CONTROL, ACCESSIBLE, ERROR_CODE, STORAGE_TYPE } = Keychain;

/** On Android 9 and 10, the biometric prompt fails if it should also accept the passcode. */
const isPasscodeUnsupported = Platform.OS === 'android' && Platform.Version > 27 && Platform.Version < 30;

const protectedEntryOptions = {
  accessControl: isPasscodeUnsupported
    ? ACCESS_CONTROL.BIOMETRY_CURRENT_SET
    : ACCESS_CONTROL.BIOMETRY_CURRENT_SET_OR_DEVICE_PASSCODE,
  // With `AES_GCM`, Android would ask for a fingerprint when writing, too.
  storage: STORAGE_TYPE.RSA,
};

const errorCodes: Partial<Record<string, CredentialsErrorCode>> = {
  [ERROR_CODE.BIOMETRIC_LOCKOUT]: 'locked',
  [ERROR_CODE.BIOMETRIC_LOCKOUT_PERMANENT]: 'lockedOut',
  [ERROR_CODE.AUTH_CANCELED]: 'cancelled',
};

/**
 * Android reports these errors if it has deleted an entry's encryption key, for example because the user removed the
 * screen lock. The entry can never be read again.
 */
const LOST_KEY_CODES: readonly string[] = [ERROR_CODE.AUTH_INVALIDATED, ERROR_CODE.INTERNAL_ERROR];

function toKeychainOptions(service: string | undefined, protection: CredentialProtection = 'none', prompt?: Prompt) {
  return { service, authenticationPrompt: prompt, ...(protection === 'none' ? {} : protectedEntryOptions) };
}

function toCredentialsError(error: Error & { code?: string }) {
  return new CredentialsError(errorCodes[error.code ?? ''] ?? 'other', error.message);
}

export const secureStorage: SecureStorage = {
  async read(service, protection, prompt) {
    const entry = await Keychain.getGenericPassword(toKeychainOptions(service, protection, prompt)).catch((error) => {
      if (protection === 'biometryOrPasscode' && LOST_KEY_CODES.includes(error.code)) return false as const;
      throw toCredentialsError(error);
    });
    return entry ? { username: entry.username, password: entry.password } : undefined;
  },
  async write(service, { username, password }, protection) {
    const isStored = await Keychain.setGenericPassword(username, password, {
      ...toKeychainOptions(service, protection),
      // Keeps the entry out of backups, which could restore it on another phone.
      accessible: ACCESSIBLE.AFTER_FIRST_UNLOCK_THIS_DEVICE_ONLY,
    });
    if (!isStored) throw new CredentialsError('other', 'The secure store refused the entry');
  },
  async remove(service) {
    await Keychain.resetGenericPassword({ service });
  },
  biometryKind: async () => (await Keychain.getSupportedBiometryType()) ?? undefined,
  canUseBiometry: async () =>
    Platform.OS === 'ios' &&
    Keychain.canImplyAuthentication({ authenticationType: Keychain.AUTHENTICATION_TYPE.BIOMETRICS }),
};
