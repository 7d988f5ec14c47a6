import { crashReports } from '@/platform/crashReports';
import { CustomError } from '@/utils/CustomError';

/**
 * Records an error in the crash reports, unless it is a `CustomError`: that is either a failed request, which
 * `sendRequest` has already reported, or an expected rejection by a server.
 */
export function reportUnexpectedError(error: unknown) {
  if (!(error instanceof CustomError)) crashReports.record(error);
}

export function reportErrorAndGetMessage(error: unknown) {
  reportUnexpectedError(error);
  return error instanceof Error ? error.message : String(error);
}
