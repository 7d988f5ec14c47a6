import { CANCEL } from 'redux-saga';
import { device } from '@/platform/device';
import { platformName } from '@/platform/flags';
import { send, type Transfer } from '@/platform/transfer';
import { connectionState } from '@/utils/connection';
import { type ListStyle, toPairs, writePairs } from './params';
import type { Reader } from './records/readers';

export type Problem = 'TIMEOUT_ERROR' | 'CONNECTION_ERROR' | 'NETWORK_ERROR' | 'SERVER_ERROR' | 'CLIENT_ERROR';

/** How a request ended; it never rejects. Without an answer there is no status. */
export type HttpReply<Data = unknown> = {
  problem?: Problem;
  /** What was asked, less its parameters: "POST https://site.example/login". */
  request?: string;
  /** What the request was signed with; empty when it carried no token. */
  authorization?: string;
} & ({ ok: true; status: number; data: Data } | { ok: false; status?: number; data?: unknown });

type Body = string | FormData | Blob;

export interface HttpRequest {
  method: string;
  /** A path under the client's base, or a full address elsewhere. */
  path: string;
  query?: unknown;
  body?: Body | Promise<Body>;
  headers?: Record<string, string>;
}

interface HttpSettings {
  baseURL: string;
  headers: Record<string, string>;
  /** How this back end reads lists. */
  lists: ListStyle;
  timeout?: number;
}

export type HttpClient = ReturnType<typeof createHttp>;

const FULL_ADDRESS = /^https?:\/\//i;

export const isFullAddress = (path: string) => FULL_ADDRESS.test(path);

/** What every back end is told about the app; the newer ones also ask for the kind of client. */
export const clientHeaders = (): Record<string, string> => ({
  'Cache-Control': 'no-cache',
  'Content-Type': 'application/x-www-form-urlencoded',
  Accept: 'application/json',
  os: `${platformName}/${device.buildNumber()}`,
});
export const nextHeaders = () => ({ ...clientHeaders(), Platform: 'MOBILE' });

let withheld = '';

/**
 * Keeps a token that has run out from all requests but the one that names it itself, to renew it: it would be refused,
 * and end the session. An empty token withholds none.
 */
export const withholdToken = (token: string) => {
  withheld = token;
};

/** The HTTP client of one back end. A header that is set here goes out with every later request. */
export function createHttp({ baseURL, headers, lists, timeout = 60_000 }: HttpSettings) {
  const kept = new Headers(headers);

  return {
    lists,
    setHeader: (name: string, value: string) => kept.set(name, value),
    setHeaders(more: Record<string, string>) {
      for (const [name, value] of Object.entries(more)) kept.set(name, value);
    },

    /** A task that is ended takes along the file that it sends; other requests are short, and may well have arrived. */
    request<Data>(asked: HttpRequest, answer: Reader<Data>): Promise<HttpReply<Data>> {
      const stop = new AbortController();
      const reply = this.ask(asked, answer, stop.signal);
      return typeof asked.body === 'object' ? Object.assign(reply, { [CANCEL]: () => stop.abort() }) : reply;
    },

    async ask<Data>(
      { method, path, query, body, headers = {} }: HttpRequest,
      answer: Reader<Data>,
      signal: AbortSignal,
    ): Promise<HttpReply<Data>> {
      const outside = isFullAddress(path);
      const sent = new Headers(kept);
      // The user's token is for the app's own back ends alone.
      if (outside || sent.get('Authorization') === `Bearer ${withheld}`) sent.delete('Authorization');
      for (const [name, value] of Object.entries(headers)) sent.set(name, value);
      const authorization = sent.get('Authorization') ?? '';
      const address = addressOf(outside ? '' : baseURL, path, toPairs(query, lists));
      const reply = await exchange({ address, method, headers: sent, timeout, signal }, body);
      return { ...readReply(reply, answer), request: `${method} ${address.split('?')[0]}`, authorization };
    },
  };
}

/** An answer that lacks what it needs is none. */
function readReply<Data>(reply: HttpReply, answer: Reader<Data>): HttpReply<Data> {
  if (!reply.ok) return reply;
  const data = answer(reply.data);
  return data === undefined ? { ...reply, ok: false } : { ...reply, data };
}

async function exchange(transfer: Transfer, body: HttpRequest['body']): Promise<HttpReply> {
  let content: Body | undefined;
  try {
    content = await body;
  } catch {
    // The picked file is gone.
    return { ok: false };
  }
  // The platform writes a form's content type, for it alone knows the boundary.
  if (content instanceof FormData) transfer.headers.delete('Content-Type');

  const answer = await send({ ...transfer, body: content });
  if (answer === 'late') return { ok: false, problem: 'TIMEOUT_ERROR' };
  if (answer === 'lost')
    return { ok: false, problem: connectionState.isConnected ? 'CONNECTION_ERROR' : 'NETWORK_ERROR' };
  const { status, text } = answer;
  const ok = status >= 200 && status < 300 && !WEB_PAGE.test(text);
  return { ok, status, data: readBody(text), problem: problemOf(status) };
}

/** No back end answers with a page; what stands before one does, and may call it a success. */
const WEB_PAGE = /^\s*<(!doctype\s+)?html\b/i;

function addressOf(baseURL: string, path: string, query: URLSearchParams) {
  const address = baseURL ? `${baseURL.replace(/\/+$/, '')}/${path.replace(/^\/+/, '')}` : path;
  const text = writePairs(query);
  return text ? `${address}${address.includes('?') ? '&' : '?'}${text}` : address;
}

/** JSON where it is JSON, else the text, such as an error page: readers look for members, and find none in it. */
function readBody(text: string): unknown {
  if (text === '') return undefined;
  try {
    return JSON.parse(text);
  } catch {
    return text;
  }
}

function problemOf(status: number): Problem | undefined {
  if (status >= 500) return 'SERVER_ERROR';
  return status >= 400 ? 'CLIENT_ERROR' : undefined;
}
