import { CANCEL } from 'redux-saga';
import { device } from '@/platform/device';
import { platformName } from '@/platform/flags';
import { send, type Transfer } from '@/platform/transfer';
import { connectionState } from '@/utils/connection';
import { type ListStyle, toPairs, writePairs } from './params';
import type { Reader } from './records/readers';

export type Problem = 'TIMEOUT_ERROR' | 'CONNECTION_ERROR' | 'NETWORK_ERROR' | 'SERVER_ERROR' | 'CLIENT_ERROR';

/** Result of a request, which never rejects. Without a response there is no `status`. */
export type HttpReply<Data = unknown> = {
  problem?: Problem;
  /** Method and URL without the query, for error reports: "POST https://site.example/login". */
  request?: string;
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
  lists: ListStyle;
  timeout?: number;
}

export type HttpClient = ReturnType<typeof createHttp>;

const ABSOLUTE_URL = /^https?:\/\//i;

export const isFullAddress = (path: string) => ABSOLUTE_URL.test(path);

/** Default headers for all back ends; the newer ones also need `Platform`. */
export const clientHeaders = (): Record<string, string> => ({
  'Cache-Control': 'no-cache',
  'Content-Type': 'application/x-www-form-urlencoded',
  Accept: 'application/json',
  os: `${platformName}/${device.buildNumber()}`,
});
export const nextHeaders = () => ({ ...clientHeaders(), Platform: 'MOBILE' });

let expiredToken = '';

/**
 * Sets an expired token, which requests then leave out: the server would reject it and end the session. Only the
 * request that renews the token still sends it. An empty string resets this.
 */
export const withholdToken = (token: string) => {
  expiredToken = token;
};

export function createHttp({ baseURL, headers, lists, timeout = 60_000 }: HttpSettings) {
  const defaultHeaders = new Headers(headers);

  return {
    lists,
    setHeader: (name: string, value: string) => defaultHeaders.set(name, value),
    setHeaders(newHeaders: Record<string, string>) {
      for (const [name, value] of Object.entries(newHeaders)) defaultHeaders.set(name, value);
    },

    /**
     * Cancelling the calling saga aborts an upload. Other requests are short and may have arrived already, so they
     * continue.
     */
    request<Data>(request: HttpRequest, schema: Reader<Data>): Promise<HttpReply<Data>> {
      const controller = new AbortController();
      const response = this.ask(request, schema, controller.signal);
      return typeof request.body === 'object'
        ? Object.assign(response, { [CANCEL]: () => controller.abort() })
        : response;
    },

    async ask<Data>(
      { method, path, query, body, headers = {} }: HttpRequest,
      schema: Reader<Data>,
      signal: AbortSignal,
    ): Promise<HttpReply<Data>> {
      const isExternal = isFullAddress(path);
      const allHeaders = new Headers(defaultHeaders);
      // Other hosts must not get the user's token.
      if (isExternal || allHeaders.get('Authorization') === `Bearer ${expiredToken}`)
        allHeaders.delete('Authorization');
      for (const [name, value] of Object.entries(headers)) allHeaders.set(name, value);
      const authorization = allHeaders.get('Authorization') ?? '';
      const url = buildUrl(isExternal ? '' : baseURL, path, toPairs(query, lists));
      const response = await sendRequest({ address: url, method, headers: allHeaders, timeout, signal }, body);
      return { ...parseResponse(response, schema), request: `${method} ${url.split('?')[0]}`, authorization };
    },
  };
}

/** Parses the response body; if it doesn't match the schema, the request has failed. */
function parseResponse<Data>(response: HttpReply, schema: Reader<Data>): HttpReply<Data> {
  if (!response.ok) return response;
  const data = schema(response.data);
  return data === undefined ? { ...response, ok: false } : { ...response, data };
}

async function sendRequest(transfer: Transfer, body: HttpRequest['body']): Promise<HttpReply> {
  let payload: Body | undefined;
  try {
    payload = await body;
  } catch {
    // The selected file no longer exists.
    return { ok: false };
  }
  // The platform sets the content type of a form, because only it knows the boundary.
  if (payload instanceof FormData) transfer.headers.delete('Content-Type');

  const result = await send({ ...transfer, body: payload });
  if (result === 'late') return { ok: false, problem: 'TIMEOUT_ERROR' };
  if (result === 'lost')
    return { ok: false, problem: connectionState.isConnected ? 'CONNECTION_ERROR' : 'NETWORK_ERROR' };
  const { status, text } = result;
  const ok = status >= 200 && status < 300 && !HTML_PAGE.test(text);
  return { ok, status, data: parseBody(text), problem: getProblem(status) };
}

/** Back ends never send HTML. A page comes from a proxy in front of them, sometimes with status 200. */
const HTML_PAGE = /^\s*<(!doctype\s+)?html\b/i;

function buildUrl(baseURL: string, path: string, query: URLSearchParams) {
  const url = baseURL ? `${baseURL.replace(/\/+$/, '')}/${path.replace(/^\/+/, '')}` : path;
  const text = writePairs(query);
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

function getProblem(status: number): Problem | undefined {
  if (status >= 500) return 'SERVER_ERROR';
  return status >= 400 ? 'CLIENT_ERROR' : undefined;
}
