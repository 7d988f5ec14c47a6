import { crashReports } from '@/platform/crashReports';
import { CustomError } from '@/utils/CustomError';

/**
 * Records an error in the crash reports, unless it is a `CustomError`: that is either an expected rejection by a server,
 * or a failure that `sendRequest` or `reportMissingDataAndGetMessage` has already reported.
 */
export function reportUnexpectedError(error: unknown) {
  if (!(error instanceof CustomError)) crashReports.record(error);
}

export function reportErrorAndGetMessage(error: unknown) {
  reportUnexpectedError(error);
  return error instanceof Error ? error.message : String(error);
}
