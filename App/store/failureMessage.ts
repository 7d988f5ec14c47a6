import { crashReports } from '@/platform/crashReports';
import { CustomError } from '@/utils/CustomError';

/** Failed calls have been reported where they failed; anything else is reported here. */
export function recordFailure(error: unknown) {
  if (!(error instanceof CustomError)) crashReports.record(error);
}

/** The text of what a task caught. */
export function failureMessage(error: unknown) {
  recordFailure(error);
  return error instanceof Error ? error.message : String(error);
}
