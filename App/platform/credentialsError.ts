/** After too many attempts, biometrics are "locked" for a while, or "lockedOut" until the passcode is entered. */
export type CredentialsErrorCode = 'locked' | 'lockedOut' | 'cancelled' | 'other';

/** The secure storage could not be read or written. A missing entry is not an error. */
export class CredentialsError extends Error {
  override name = 'CredentialsError';

  constructor(
    readonly problem: CredentialsErrorCode,
    message: string,
  ) {
    super(message);
  }
}
