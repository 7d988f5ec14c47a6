import type { BaseQueryFn } from '@reduxjs/toolkit/query/react';
import type { ApiMethod } from '@/config/CommonEnums';
import { fileBody, type LocalFile } from '@/platform/transfer';
import { endsSession, failureText, offlineFailure, report, somethingWentWrong } from './failures';
import { createHttp, type HttpRequest, nextHeaders } from './http';
import { anything, type Reader, whole } from './records/readers';
import { type ServicesState, signOutRequest } from './storeHolder';

interface QueryRequest<Answer = unknown> {
  url: string;
  method?: ApiMethod | Uppercase<ApiMethod>;
  /** The query of a GET or DELETE, the JSON of any other. */
  body?: object;
  /** What a DELETE sends as JSON. */
  data?: unknown;
  /** A local file, sent as it is in place of any JSON. */
  file?: LocalFile;
  config?: { headers?: Record<string, string>; params?: object };
  /** What the answer is. */
  answer?: Reader<Answer>;
  /** The answer that a 404 stands for, where it only says that there is nothing. */
  none?: Answer;
}

/** The part of an endpoint that asks: `build.query(asks(list(offer), (id: Id) => ({ url: `offers/${id}` })))`. */
export const asks = <Answer, Arg>(answer: Reader<Answer>, request: (arg: Arg) => QueryRequest<NoInfer<Answer>>) => ({
  query: (arg: Arg): QueryRequest => ({ answer, ...request(arg) }),
  transformResponse: (read: Answer) => read,
});

/** How a failed request ends. */
export interface BaseQueryError {
  error: { status?: number; data: string };
}

interface QueryOptions {
  /** Whether to flash the failure's text; on unless it is turned off. */
  showError?: boolean;
  errorMessage?: string;
}

type HttpBaseQuery = BaseQueryFn<QueryRequest, unknown, BaseQueryError['error'], QueryOptions, { status?: number }>;

/** The running queries whose tasks were cancelled: their answers are still kept, but no failure is shown. */
export const givenUp = new Set<string>();

/** Sends the requests of a query cache to its back end, with the signed-in user's token. Never throws. */
export function createHttpBaseQuery({ baseURL = '', timeout = 60_000 } = {}): HttpBaseQuery {
  const headers = { ...nextHeaders(), 'Content-Type': 'application/json' };
  const http = createHttp({ baseURL, timeout, lists: 'repeated', headers });

  return async (request, { getState, dispatch, type, queryCacheKey = '', signal }, options) => {
    const { showError = true, errorMessage } = options ?? {};
    const offline = offlineFailure(showError);
    if (offline) return { error: { status: offline.statusCode, data: offline.message } };

    const token = () => (getState() as ServicesState).auth.authToken;
    const ask = (authToken: string) => {
      http.setHeader('Authorization', authToken && `Bearer ${authToken}`);
      return http.request(write(request), whole(request.answer ?? anything));
    };
    const authToken = token();
    let reply = await ask(authToken);
    // It was asked in the name of a user who has left since, or with a token that has been renewed since.
    if (reply.status === 401 && type === 'query' && token() !== authToken && !signal.aborted)
      reply = await ask(token());
    // The cache was emptied for the next user.
    const isGivenUp = givenUp.delete(queryCacheKey) || signal.aborted;
    // A cache takes a missing answer for a mistake.
    if (reply.ok) return { data: reply.data ?? null, meta: { status: reply.status } };
    if (reply.status === 404 && request.none !== undefined) return { data: request.none, meta: { status: 404 } };

    const text = failureText(reply, errorMessage || somethingWentWrong()) || somethingWentWrong();
    report(reply, text, showError && !isGivenUp);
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
