import { crashReports } from '@/platform/crashReports';
import { CustomError } from '@/utils/CustomError';

/**
 * Skips every `CustomError`: `callServer` has already reported failed requests, and rejections by a server are
 * expected.
 */
export function reportUnexpectedError(error: unknown) {
  if (!(error instanceof CustomError)) crashReports.record(error);
}

export function reportAndGetMessage(error: unknown) {
  reportUnexpectedError(error);
  return error instanceof Error ? error.message : String(error);
}
