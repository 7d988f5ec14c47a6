import { crashReports } from '@/platform/crashReports';
import { CustomError } from '@/utils/CustomError';

/** A `CustomError` has already been reported where it was thrown. */
export function reportUnexpectedError(error: unknown) {
  if (!(error instanceof CustomError)) crashReports.record(error);
}

export function reportAndGetMessage(error: unknown) {
  reportUnexpectedError(error);
  return error instanceof Error ? error.message : String(error);
}
