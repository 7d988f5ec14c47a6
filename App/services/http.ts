import { CANCEL } from 'redux-saga';
import { device } from '@/platform/device';
import { platformName } from '@/platform/flags';
import { type RawHttpRequest, sendHttpRequest } from '@/platform/sendHttpRequest';
import { connectionState } from '@/utils/connection';
import { reportInvalidFields } from './failures';
import { parseAndListInvalidFields, type Schema } from './records/schema';
import { type ArrayEncoding, stringifyUrlSearchParams, toUrlSearchParams } from './requestParams';

export type HttpProblem = 'TIMEOUT_ERROR' | 'CONNECTION_ERROR' | 'NETWORK_ERROR' | 'SERVER_ERROR' | 'CLIENT_ERROR';

export type HttpResponse<Data = unknown> = {
  problem?: HttpProblem;
  /** Method and URL for crash reports, without ids and query: "GET https://site.example/ads/{id}". */
  request?: string;
  /** For crash reports: why a response with a successful status counts as failed. */
  invalidFields?: readonly string[];
  authorization?: string;
} & ({ ok: true; status: number; data: Data } | { ok: false; status?: number; data?: unknown });

type Body = string | FormData | Blob;

export interface HttpRequest {
  method: string;
  /** A path below `baseURL`, or an absolute URL. */
  path: string;
  query?: unknown;
  body?: Body | Promise<Body>;
  headers?: Record<string, string>;
}

interface HttpSettings {
  baseURL: string;
  headers: Record<string, string>;
  arrayEncoding: ArrayEncoding;
  timeout?: number;
}

export type HttpClient = ReturnType<typeof createHttpClient>;

const ABSOLUTE_URL = /^https?:\/\//i;

export const isAbsoluteUrl = (path: string) => ABSOLUTE_URL.test(path);

export const getDefaultHeaders = (): Record<string, string> => ({
  'Cache-Control': 'no-cache',
  'Content-Type': 'application/x-www-form-urlencoded',
  Accept: 'application/json',
  os: `${platformName}/${device.buildNumber()}`,
});
/** Headers for all back ends other than the main site. */
export const getZelNextHeaders = () => ({ ...getDefaultHeaders(), Platform: 'MOBILE' });

let expiredToken = '';

/**
 * Stops all clients from sending an expired token, although they still have it. The server would respond with a 401,
 * and the app would sign out the user before the token is renewed.
 */
export function stopSendingToken(token: string) {
  expiredToken = token;
}

export function resumeSendingToken() {
  expiredToken = '';
}

export function createHttpClient({ baseURL, headers, arrayEncoding, timeout = 60_000 }: HttpSettings) {
  const defaultHeaders = new Headers(headers);

  return {
    arrayEncoding,
    setHeader: (name: string, value: string) => defaultHeaders.set(name, value),
    setHeaders(newHeaders: Record<string, string>) {
      for (const [name, value] of Object.entries(newHeaders)) defaultHeaders.set(name, value);
    },

    /**
     * If the calling saga is cancelled, only file uploads are aborted. Other requests continue, because the server may
     * already have processed them.
     */
    request<Data>(request: HttpRequest, schema: Schema<Data>): Promise<HttpResponse<Data>> {
      const controller = new AbortController();
      const response = this.requestWithSignal(request, schema, controller.signal);
      const isFileUpload = typeof request.body === 'object';
      return isFileUpload ? Object.assign(response, { [CANCEL]: () => controller.abort() }) : response;
    },

    async requestWithSignal<Data>(
      { method, path, query, body, headers = {} }: HttpRequest,
      schema: Schema<Data>,
      signal: AbortSignal,
    ): Promise<HttpResponse<Data>> {
      const isExternal = isAbsoluteUrl(path);
      const allHeaders = new Headers(defaultHeaders);
      // Don't send the user's token to other hosts, and don't send an expired token at all.
      if (isExternal || allHeaders.get('Authorization') === `Bearer ${expiredToken}`)
        allHeaders.delete('Authorization');
      for (const [name, value] of Object.entries(headers)) allHeaders.set(name, value);
      const authorization = allHeaders.get('Authorization') ?? '';
      const base = isExternal ? '' : baseURL;
      const url = buildUrl(base, path, toUrlSearchParams(query, arrayEncoding));
      const response = await sendWithBody({ address: url, method, headers: allHeaders, timeout, signal }, body);
      const request = `${method} ${buildUrl(base, removeQueryAndIds(path))}`;
      return parseResponse({ ...response, request, authorization }, schema);
    },
  };
}

/** Parses the response body. If it doesn't match the schema, the request counts as failed. */
function parseResponse<Data>(response: HttpResponse, schema: Schema<Data>): HttpResponse<Data> {
  if (!response.ok) return response;
  const { value: data, invalidFields } = parseAndListInvalidFields(schema, response.data);
  if (data === undefined) return { ...response, ok: false, invalidFields };
  reportInvalidFields(response.request, invalidFields);
  return { ...response, data };
}

/** A segment between slashes with at least one digit. The host and the first segment of a relative path don't count. */
const ID_IN_PATH = /(?<=[^/]\/)[^/]*\d[^/]*/g;

const removeQueryAndIds = (path: string) => path.replace(/\?.*/, '').replace(ID_IN_PATH, '{id}');

async function sendWithBody(transfer: RawHttpRequest, body: HttpRequest['body']): Promise<HttpResponse> {
  let payload: Body | undefined;
  try {
    payload = await body;
  } catch {
    // `body` is rejected if the file to upload no longer exists.
    return { ok: false };
  }
  // The platform sets the content type of a multipart form, with the boundary that separates the parts.
  if (payload instanceof FormData) transfer.headers.delete('Content-Type');

  const result = await sendHttpRequest({ ...transfer, body: payload });
  if (result === 'late') return { ok: false, problem: 'TIMEOUT_ERROR' };
  if (result === 'lost')
    return { ok: false, problem: connectionState.isConnected ? 'CONNECTION_ERROR' : 'NETWORK_ERROR' };
  const { status, text } = result;
  // Back ends never send an HTML page. It is the error page of a proxy, even if the status is 200.
  const isErrorPage = HTML_PAGE.test(text);
  const ok = status >= 200 && status < 300 && !isErrorPage;
  return { ok, status, data: parseBody(text), problem: getProblemOfStatus(status) };
}

const HTML_PAGE = /^\s*<(!doctype\s+)?html\b/i;

function buildUrl(baseURL: string, path: string, query = new URLSearchParams()) {
  const url = baseURL ? `${baseURL.replace(/\/+$/, '')}/${path.replace(/^\/+/, '')}` : path;
  const text = stringifyUrlSearchParams(query);
  return text ? `${url}${url.includes('?') ? '&' : '?'}${text}` : url;
}

function parseBody(text: string): unknown {
  if (text === '') return undefined;
  try {
    return JSON.parse(text);
  } catch {
    return text;
  }
}

function getProblemOfStatus(status: number): HttpProblem | undefined {
  if (status >= 500) return 'SERVER_ERROR';
  return status >= 400 ? 'CLIENT_ERROR' : undefined;
}
