import type { SagaGenerator } from 'typed-redux-saga';
import { callServer } from '@/services/callServer';
import type { Operation } from '@/services/endpoints';
import { somethingWentWrong } from '@/services/failures';
import type { Outcome } from '@/services/records/outcomes';
import { CustomError } from '@/utils/CustomError';

/** Sends a request to a back end and returns the response data. `showError` shows an error message if it fails. */
export function* ask<ResponseData>(
  operation: Operation<ResponseData>,
  params?: object,
  showError = false,
): SagaGenerator<ResponseData> {
  return (yield* callServer(operation, params, showError)).res;
}

/** Throws the error of a request that the server has received but rejected. */
export function refuse(message?: string): never {
  throw new CustomError(200, message || somethingWentWrong());
}

/** For a success response without the expected id, as a broken server may send. Status 0 means "no response". */
export function unanswered(message?: string): never {
  throw new CustomError(0, message || somethingWentWrong());
}

/**
 * For actions that a back end doesn't support. They must not be sent to another one, where the same id is a different
 * ad.
 */
export const notOffered = () => refuse();

/**
 * Sends a change and throws an error unless the `status` of the response confirms it. `defaultStatus` is the default for a
 * response without `status`.
 */
export function* confirmed(
  operation: Operation<Outcome>,
  params: object,
  defaultStatus = false,
): SagaGenerator<Outcome> {
  const { status = defaultStatus, ...response } = yield* ask(operation, params);
  return status ? { status, ...response } : refuse(response.message);
}
