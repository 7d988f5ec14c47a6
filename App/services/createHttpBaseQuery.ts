import type { BaseQueryFn } from '@reduxjs/toolkit/query/react';
import type { ApiMethod } from '@/config/CommonEnums';
import { fileBody, type LocalFile } from '@/platform/transfer';
import { CustomError } from '@/utils/CustomError';
import { endsSession, failureText, offlineFailure, report, somethingWentWrong } from './failures';
import { createHttp, type HttpRequest, nextHeaders } from './http';
import type { BaseQueryError } from './records';
import { type ServicesState, signOutRequest } from './storeHolder';

export interface QueryRequest {
  url: string;
  method?: ApiMethod | Uppercase<ApiMethod>;
  /** The query of a GET or DELETE, the JSON of any other. */
  body?: object;
  /** What a DELETE sends as JSON. */
  data?: unknown;
  /** A local file, sent as it is in place of any JSON. */
  file?: LocalFile;
  config?: { headers?: Record<string, string>; params?: object };
}

export interface QueryOptions {
  /** Whether to flash the failure's text; on unless it is turned off. */
  showError?: boolean;
  errorMessage?: string;
}

export type HttpBaseQuery = BaseQueryFn<
  QueryRequest,
  unknown,
  BaseQueryError['error'],
  QueryOptions,
  { status?: number }
>;

/** A query cache's road to its back end, with the signed-in user's token. It never throws. */
export function createHttpBaseQuery({ baseURL = '', timeout = 60_000 } = {}): HttpBaseQuery {
  const headers = { ...nextHeaders(), 'Content-Type': 'application/json' };
  const http = createHttp({ baseURL, timeout, lists: 'repeated', headers });

  return async (request, { getState, dispatch }, options) => {
    const { showError = true, errorMessage } = options ?? {};
    const offline = offlineFailure(showError);
    if (offline) return { error: { status: offline.statusCode, data: offline.message } };

    const token = () => (getState() as ServicesState).auth.authToken;
    const authToken = token();
    http.setHeader('Authorization', authToken && `Bearer ${authToken}`);
    const reply = await http.request(write(request));
    // A cache takes a missing answer for a mistake.
    if (reply.ok) return { data: reply.data ?? null, meta: { status: reply.status } };

    const text = failureText(reply, errorMessage || somethingWentWrong()) || somethingWentWrong();
    report(new CustomError(reply.status ?? 0, text), showError);
    if (endsSession(reply, token())) dispatch(signOutRequest);
    return { error: { status: reply.status, data: text } };
  };
}

function write({ url, method = 'GET', body, data, file, config = {} }: QueryRequest): HttpRequest {
  const isRead = /^(get|delete)$/i.test(method);
  const json = isRead ? data : body;
  return {
    method: method.toUpperCase(),
    path: url,
    query: { ...(isRead && body), ...config.params },
    body: file ? fileBody(file) : JSON.stringify(json),
    headers: config.headers,
  };
}
