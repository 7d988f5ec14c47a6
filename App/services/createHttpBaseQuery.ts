import type { BaseQueryFn } from '@reduxjs/toolkit/query/react';
import type { HttpMethod } from '@/config/CommonEnums';
import { type LocalFile, toFileBody } from '@/platform/sendHttpRequest';
import {
  getFailureMessage,
  isTokenRejected,
  reportFailedRequest,
  reportIfOffline,
  somethingWentWrong,
} from './failures';
import { createHttpClient, getZelNextHeaders, type HttpRequest } from './http';
import { allowEmptyResponse, type Schema, unknown } from './records/schema';
import { type PartialRootState, signOutAction } from './storeHolder';

interface QueryRequest<Data = unknown> {
  url: string;
  method?: HttpMethod | Uppercase<HttpMethod>;
  /** Query parameters of a GET or DELETE, JSON payload of the other methods. */
  body?: object;
  /** JSON payload of a DELETE. */
  data?: unknown;
  /** A local file to upload instead of a JSON payload. */
  file?: LocalFile;
  config?: { headers?: Record<string, string>; params?: object };
  schema?: Schema<Data>;
  /** Result if the response is a 404. Only set if a 404 means "no data" and isn't an error. */
  dataIfNotFound?: Data;
}

/**
 * Defines an RTK Query endpoint by the schema of its response and a function that creates the request:
 * `build.query(defineEndpoint(offerSchema, (id: Id) => ({ url: '...' })))`.
 */
export const defineEndpoint = <Data, Arg>(
  schema: Schema<Data>,
  toRequest: (arg: Arg) => QueryRequest<NoInfer<Data>>,
) => ({
  query: (arg: Arg): QueryRequest => ({ schema, ...toRequest(arg) }),
  transformResponse: (data: Data) => data,
});

export interface BaseQueryError {
  error: { status?: number; data: string };
}

interface QueryOptions {
  showError?: boolean;
  errorMessage?: string;
  /** HTTP status of an ordinary refusal, which is neither reported nor shown. */
  expectedStatus?: number;
}

type HttpBaseQuery = BaseQueryFn<QueryRequest, unknown, BaseQueryError['error'], QueryOptions, { status?: number }>;

/**
 * Cache keys of the queries whose errors aren't shown while their request is in flight: the user doesn't wait for the
 * result, or the saga that did was cancelled.
 */
export const silentQueryKeys = new Set<string>();

export function createHttpBaseQuery({ baseURL = '', timeout = 60_000 } = {}): HttpBaseQuery {
  const headers = { ...getZelNextHeaders(), 'Content-Type': 'application/json' };
  const http = createHttpClient({ baseURL, timeout, arrayEncoding: 'repeated', headers });

  return async (request, { getState, dispatch, type, queryCacheKey = '', signal }, options) => {
    const { showError = true, errorMessage, expectedStatus } = options ?? {};
    const offlineError = reportIfOffline(showError);
    if (offlineError) return { error: { status: offlineError.statusCode, data: offlineError.message } };

    const getToken = () => (getState() as PartialRootState).auth.authToken;
    const sendWithToken = (token: string) => {
      http.setHeader('Authorization', token && `Bearer ${token}`);
      return http.request(toHttpRequest(request), allowEmptyResponse(request.schema ?? unknown));
    };
    const firstToken = getToken();
    let response = await sendWithToken(firstToken);
    // The token changes during the request if it is renewed, or if another user signs in.
    const hasNewToken = getToken() !== firstToken;
    // `signal` is aborted when the cache is reset for the next user.
    if (response.status === 401 && hasNewToken && type === 'query' && !signal.aborted)
      response = await sendWithToken(getToken());

    const isSilent = silentQueryKeys.delete(queryCacheKey);
    if (response.ok) return { data: response.data, meta: { status: response.status } };
    if (response.status === 404 && request.dataIfNotFound !== undefined)
      return { data: request.dataIfNotFound, meta: { status: 404 } };

    // The server's message may be an empty string.
    const message = getFailureMessage(response, errorMessage || somethingWentWrong()) || somethingWentWrong();
    const isAwaited = !isSilent && !signal.aborted;
    // Without a response, `status` is undefined, as `expectedStatus` usually is.
    if (!expectedStatus || response.status !== expectedStatus)
      reportFailedRequest(response, message, showError && isAwaited);
    if (isTokenRejected(response, getToken())) dispatch(signOutAction);
    return { error: { status: response.status, data: message } };
  };
}

/** GET and DELETE send `body` as the query. A DELETE can also have a JSON payload, in `data`. */
function toHttpRequest({ url, method = 'GET', body, data, file, config = {} }: QueryRequest): HttpRequest {
  const sendsBodyAsQuery = /^(get|delete)$/i.test(method);
  const json = sendsBodyAsQuery ? data : body;
  return {
    method: method.toUpperCase(),
    path: url,
    query: { ...(sendsBodyAsQuery && body), ...config.params },
    body: file ? toFileBody(file) : JSON.stringify(json),
    headers: config.headers,
  };
}
