import { call, delay, put, type SagaGenerator, select, spawn } from 'typed-redux-saga';
import { CustomError } from '@/utils/CustomError';
import type { ApiOperation } from './endpoints';
import {
  getFailureMessage,
  hasFailedStatus,
  isFromOwnClient,
  isTokenRejected,
  reportFailedRequest,
  reportIfOffline,
  somethingWentWrong,
} from './failures';
import type { HttpResponse } from './http';
import { type ArrayEncoding, isPlainObject, toUrlSearchParams } from './requestParams';
import { type PartialRootState, signOutAction } from './storeHolder';

export interface ServerCallResult<Data> {
  error: false;
  res: Data;
  statusCode: number;
}

export class ServerCallError extends CustomError {
  readonly error = true;
  readonly data: unknown;
  readonly verification_status?: unknown;

  constructor({ status, data: body }: HttpResponse, message: string) {
    // Status 0 means that there was no response.
    super(status ?? 0, message);
    const fields = isPlainObject(body) ? body : {};
    this.data = 'data' in fields ? fields.data : {};
    this.verification_status = fields.verification_status;
  }
}

interface RequestOptions {
  /** Shows the error message to the user if the request fails. */
  showError?: boolean;
  /** The error message if the response contains none. */
  defaultMessage?: string;
  /** The second argument of the operation, which only `refreshToken` needs. */
  operationArgument?: unknown;
}

/**
 * Sends a request from a saga and returns the response: `const session = yield* sendRequest(api.login, form)`. If the
 * request fails, throws a `ServerCallError` with a message for the user. If the session has expired, also signs out the
 * user.
 */
export function* sendRequest<Data>(
  operation: ApiOperation<Data>,
  params?: object | null,
  options?: RequestOptions,
): SagaGenerator<Data> {
  return (yield* sendAndCheck(operation, params, options)).data;
}

function* sendAndCheck<Data>(
  operation: ApiOperation<Data>,
  params: object | null | undefined,
  { showError = false, defaultMessage = '', operationArgument }: RequestOptions = {},
) {
  const fallbackMessage = defaultMessage || somethingWentWrong();
  const offlineError = reportIfOffline(showError);
  if (offlineError) throw offlineError;

  // An operation from outside this repository may return nothing, which counts as a timeout.
  const response: HttpResponse<Data> = (yield* call(operation, params, operationArgument)) ?? {
    ok: false,
    problem: 'TIMEOUT_ERROR',
  };
  // The app's own clients have already checked the status in the body.
  const hasFailed = !response.ok || (!isFromOwnClient(response) && hasFailedStatus(response.data));
  if (!hasFailed) return response;

  const error = new ServerCallError(response, getFailureMessage(response, fallbackMessage));
  reportFailedRequest(response, error.message, showError);
  if (response.status === 401) {
    const token = yield* select((state: PartialRootState) => state.auth.authToken);
    if (isTokenRejected(response, token)) yield* spawn(signOut);
  }
  throw error;
}

/**
 * `sendRequest` with positional arguments, for code outside this repository; the app itself uses `sendRequest`. It also
 * returns the HTTP status.
 */
export function* callServer<Data>(
  apiFn: ApiOperation<Data>,
  params?: object | null,
  showError = false,
  /** Converts `params` to `URLSearchParams`. `arrayKey` and `sameKey` determine how lists are encoded. */
  useUrlParams = false,
  arrayKey = '',
  /** Passed to `apiFn` as its second argument, unless `params` contains an `id`, which is then passed instead. */
  id?: unknown,
  defaultMessage?: string,
  sameKey = false,
): SagaGenerator<ServerCallResult<Data>> {
  let arrayEncoding: ArrayEncoding = 'indexed';
  if (arrayKey) arrayEncoding = { key: arrayKey };
  if (sameKey) arrayEncoding = 'repeated';
  const payload = useUrlParams ? toUrlSearchParams(params, arrayEncoding) : params;
  const idInParams = isPlainObject(params) ? params.id : undefined;
  const options = { showError, defaultMessage, operationArgument: idInParams ?? id };
  const { data, status } = yield* sendAndCheck(apiFn, payload, options);
  return { error: false, res: data, statusCode: status };
}

/** Waits until the calling saga has handled its error, because signing out cancels that saga. */
function* signOut() {
  yield* delay(0);
  yield* put(signOutAction);
}
