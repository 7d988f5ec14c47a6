import { randomUUID } from 'node:crypto';
import { type Context, Hono, type MiddlewareHandler } from 'hono';
import type { ContentfulStatusCode } from 'hono/utils/http-status';
import { type MarketData, makeMarket } from './market';

interface LogEntry {
  id: number;
  method: string;
  path: string;
  query: Record<string, string | string[]>;
  headers: Record<string, string>;
  /** The raw request body; empty for uploaded files. */
  body: string;
  /** The HTTP status, or 0 if there is no response yet or the connection was dropped. */
  status: number;
  at: string;
}

/** A fault that tests or developers inject into matching requests. */
export interface Fault {
  /** The start of "METHOD /path", such as "GET /shared/featured-ads", or "*" for every request. */
  match: string;
  /** Milliseconds to wait before the request is handled, or before the other faults take effect. */
  delay?: number;
  status?: ContentfulStatusCode;
  body?: unknown;
  /** How many requests are affected; all by default. */
  times?: number;
  /** Responds with an HTML error page, as a proxy does when its server is down. */
  html?: boolean;
  drop?: boolean;
}

export interface ControlState {
  log: LogEntry[];
  faults: Fault[];
  /** The id of the latest request in the log. */
  lastRequestId: number;
}

export const createControlState = (): ControlState => ({ log: [], faults: [], lastRequestId: 0 });

const MAX_LOG_ENTRIES = 1000;

/** A parameter that occurs several times becomes a list. */
function parseQuery(url: string): LogEntry['query'] {
  const { searchParams } = new URL(url);
  const query: LogEntry['query'] = {};
  for (const name of searchParams.keys()) {
    const [firstValue = '', ...moreValues] = searchParams.getAll(name);
    query[name] = moreValues.length > 0 ? [firstValue, ...moreValues] : firstValue;
  }
  return query;
}

/** Hides the token. A missing or empty header is logged as it is. */
function getLoggedHeaders(c: Context): LogEntry['headers'] {
  const { cookie: _cookie, ...headers } = c.req.header();
  if (headers.authorization) headers.authorization = 'Bearer …';
  return headers;
}

/** Hides the values of passwords and tokens, in the body of a form or in JSON. */
const maskSecrets = (body: string) => body.replace(/("?\b(?:password|token)"?\s*[=:]\s*"?)[^&",}]*/gi, '$1…');

async function createLogEntry(c: Context, id: number): Promise<LogEntry> {
  const isUpload = c.req.path.startsWith('/blob/') || c.req.header('content-type')?.startsWith('multipart/');
  return {
    id,
    method: c.req.method,
    path: c.req.path,
    query: parseQuery(c.req.url),
    headers: getLoggedHeaders(c),
    body: c.req.method === 'GET' || isUpload ? '' : maskSecrets(await c.req.text()),
    status: 0,
    at: new Date().toISOString(),
  };
}

/** Returns undefined if the fault only delays the request, which then gets its usual response. */
function createFaultResponse(c: Context, { drop, html, status, body, match }: Fault): Response | undefined {
  if (drop) {
    // `incoming` is the Node request. It is missing if a server that wraps this one doesn't pass its `env` to `fetch`.
    const { incoming } = (c.env ?? {}) as { incoming?: { destroy(): void } };
    incoming?.destroy();
    return Response.error();
  }
  if (html) return c.html('<html><body><h1>Bad gateway</h1></body></html>', status ?? 502);
  if (status === undefined && body === undefined) return undefined;
  return c.json(body ?? { message: `This failure is set for "${match}".` }, status ?? 200);
}

/** Middleware that logs each request and applies the first matching fault. */
export function logAndInjectFaults(state: ControlState): MiddlewareHandler {
  return async (c, next) => {
    state.lastRequestId += 1;
    const entry = await createLogEntry(c, state.lastRequestId);
    // Pictures aren't logged: a single screen loads up to a hundred of them.
    if (!entry.path.startsWith('/media/')) state.log.push(entry);
    if (state.log.length > MAX_LOG_ENTRIES) state.log.shift();

    const methodAndPath = `${entry.method} ${entry.path}`;
    const matchesRequest = ({ match }: Fault) => match === '*' || methodAndPath.startsWith(match);
    const fault = state.faults.find((candidate) => candidate.times !== 0 && matchesRequest(candidate));
    if (fault?.times) fault.times -= 1;
    if (fault?.delay) await new Promise((resolve) => setTimeout(resolve, fault.delay));
    const faultResponse = fault && createFaultResponse(c, fault);
    if (!faultResponse) await next();
    entry.status = (faultResponse ?? c.res).status;
    return faultResponse;
  };
}

/** The `/dev` API, with which tests and developers control the back end. */
export function control(state: ControlState, market: MarketData) {
  return new Hono()
    .get('/log', (c) => c.json(state.log.filter(({ id }) => id > Number(c.req.query('since') ?? 0))))
    .delete('/log', (c) => {
      state.log.length = 0;
      return c.json([]);
    })
    .get('/faults', (c) => c.json(state.faults))
    .post('/faults', async (c) => {
      const fault: Fault = await c.req.json();
      if (typeof fault.match !== 'string') return c.json({ message: '"match" is missing.' }, 422);
      state.faults.push(fault);
      return c.json(state.faults, 201);
    })
    .delete('/faults', (c) => {
      state.faults.length = 0;
      return c.json([]);
    })
    .post('/reset', (c) => {
      Object.assign(market, makeMarket(market.start, market.size));
      return c.json({ message: 'Everything is as on the first day.' });
    })
    .post('/next-ads', async (c) => {
      const { states } = await c.req.json();
      market.nextAdStatuses = Array.isArray(states) ? states.map(String) : [];
      return c.json({ states: market.nextAdStatuses });
    })
    .post('/accounts/:name', async (c) => {
      const person = market.people.find(({ username }) => username === c.req.param('name'));
      const account = person && market.accounts.get(person.uid);
      if (!account) return c.json({ message: 'There is no such account.' }, 404);
      const { signOut = false, tokenDays = account.tokenDays } = await c.req.json();
      if (signOut) account.secret = randomUUID();
      account.tokenDays = tokenDays;
      return c.json({ tokenDays });
    })
    .get('/analytics', (c) => c.json(market.analytics));
}
