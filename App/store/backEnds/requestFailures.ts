import type { SagaGenerator } from 'typed-redux-saga';
import { sendRequest } from '@/services/callServer';
import type { ApiOperation } from '@/services/endpoints';
import { reportMissingDataAndGetMessage, somethingWentWrong } from '@/services/failures';
import type { StatusResponse } from '@/services/records/responses';
import { CustomError } from '@/utils/CustomError';

export function throwRequestRejected(message?: string): never {
  throw new CustomError(200, message || somethingWentWrong());
}

/**
 * Throws an error for a successful response without the expected id. The ad may have been posted nevertheless, so the
 * error has status 0 ("no response"), which `submitOnce` doesn't treat as a rejection.
 */
export function throwInvalidResponse(missingId: string, message?: string): never {
  throw new CustomError(0, reportMissingDataAndGetMessage(missingId, message));
}

/**
 * Used for operations that a back end doesn't support. They can't be sent to another back end, because the same id
 * belongs to a different ad there.
 */
export const throwUnsupported = () => throwRequestRejected();

/**
 * Sends a request that changes data, and throws an error unless the `status` of the response is true. `defaultStatus`
 * is used if the response has no `status`.
 */
export function* sendRequestAndCheckStatus(
  operation: ApiOperation<StatusResponse>,
  params: object,
  { defaultStatus = false } = {},
): SagaGenerator<StatusResponse> {
  const { status = defaultStatus, ...response } = yield* sendRequest(operation, params);
  return status ? { status, ...response } : throwRequestRejected(response.message);
}
