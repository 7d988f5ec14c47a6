import type { SagaGenerator } from 'typed-redux-saga';
import { callServer } from '@/services/callServer';
import type { ApiOperation } from '@/services/endpoints';
import { somethingWentWrong } from '@/services/failures';
import type { StatusResponse } from '@/services/records/responses';
import { CustomError } from '@/utils/CustomError';

/** Sends a request to a back end and returns the response data. `showError` shows an error message if it fails. */
export function* callBackEnd<ResponseData>(
  operation: ApiOperation<ResponseData>,
  params?: object,
  showError = false,
): SagaGenerator<ResponseData> {
  return (yield* callServer(operation, params, showError)).res;
}

/** Throws the error of a request that the server has received but rejected. */
export function throwRejection(message?: string): never {
  throw new CustomError(200, message || somethingWentWrong());
}

/**
 * Throws the error for a successful response without the expected id. Its status 0 stands for "no response": the ad may
 * have been posted, so `sendOnce` must not treat it as rejected.
 */
export function throwInvalidResponse(message?: string): never {
  throw new CustomError(0, message || somethingWentWrong());
}

/**
 * For actions that a back end doesn't support. They must not be sent to another back end, where the same id belongs to
 * a different ad.
 */
export const throwUnsupported = () => throwRejection();

/**
 * Sends a change and throws an error unless the `status` of the response confirms it. `defaultStatus` is used if the
 * response has no `status`.
 */
export function* callAndCheckStatus(
  operation: ApiOperation<StatusResponse>,
  params: object,
  defaultStatus = false,
): SagaGenerator<StatusResponse> {
  const { status = defaultStatus, ...response } = yield* callBackEnd(operation, params);
  return status ? { status, ...response } : throwRejection(response.message);
}
