/** "locked": too many attempts, for a while; "lockedOut": until the passcode is used. */
export type CredentialsProblem = 'locked' | 'lockedOut' | 'cancelled' | 'other';

/** An entry of the secure store could not be read or written, as opposed to one that is not there. */
export class CredentialsError extends Error {
  override name = 'CredentialsError';

  constructor(
    readonly problem: CredentialsProblem,
    message: string,
  ) {
    super(message);
  }
}
