import { crashReports } from '@/platform/crashReports';
import { CustomError } from '@/utils/CustomError';

/** The text of what a task caught. Failed calls have been reported where they failed; anything else is reported here. */
export function failureMessage(error: unknown) {
  if (!(error instanceof CustomError)) crashReports.record(error);
  return error instanceof Error ? error.message : String(error);
}
