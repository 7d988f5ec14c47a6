import { randomUUID } from 'node:crypto';
import { type Context, Hono, type MiddlewareHandler } from 'hono';
import type { ContentfulStatusCode } from 'hono/utils/http-status';
import { type Market, makeMarket } from './market';

interface LogEntry {
  id: number;
  method: string;
  path: string;
  query: Record<string, string | string[]>;
  headers: Record<string, string>;
  /** The text as it came; a file's bytes are left out. */
  body: string;
  /** 0 while it runs, and for a connection that was dropped. */
  status: number;
  at: string;
}

/** How requests that match shall go wrong. */
export interface Fault {
  /** "GET /shared/featured-ads", the start of it, or "*". */
  match: string;
  /** Milliseconds to wait; the request then goes on, unless something else is set. */
  delay?: number;
  status?: ContentfulStatusCode;
  body?: unknown;
  /** How often it happens; always, when left out. */
  times?: number;
  /** Answers with an HTML page, as a proxy in front of a dead server does. */
  html?: boolean;
  /** Ends the connection without an answer. */
  drop?: boolean;
}

export interface Control {
  log: LogEntry[];
  faults: Fault[];
  count: number;
}

export const makeControl = (): Control => ({ log: [], faults: [], count: 0 });

const kept = 1000;

function queryOf(url: string): LogEntry['query'] {
  const { searchParams } = new URL(url);
  return Object.fromEntries(
    [...new Set(searchParams.keys())].map((name) => {
      const all = searchParams.getAll(name);
      return [name, all.length > 1 ? all : (all[0] ?? '')];
    }),
  );
}

const hidden = (body: string) => body.replace(/("?\b(?:password|token)"?\s*[=:]\s*"?)[^&",}]*/gi, '$1…');

async function entryOf(c: Context, id: number): Promise<LogEntry> {
  const { authorization, cookie: _cookie, ...headers } = c.req.header();
  const file = c.req.path.startsWith('/blob/') || headers['content-type']?.startsWith('multipart/');
  return {
    id,
    method: c.req.method,
    path: c.req.path,
    query: queryOf(c.req.url),
    headers: { ...headers, ...(authorization === undefined ? {} : { authorization: authorization && 'Bearer …' }) },
    body: c.req.method === 'GET' || file ? '' : hidden(await c.req.text()),
    status: 0,
    at: new Date().toISOString(),
  };
}

/** What the fault answers; nothing when it only delays. */
function answer(c: Context, { drop, html, status, body, match }: Fault): Response | undefined {
  if (drop) {
    // Needs the server's connection, so a server in front of this one must pass its `env` on to `fetch`.
    const { incoming } = (c.env ?? {}) as { incoming?: { destroy(): void } };
    incoming?.destroy();
    return Response.error();
  }
  if (html) return c.html('<html><body><h1>Bad gateway</h1></body></html>', status ?? 502);
  if (status === undefined && body === undefined) return undefined;
  return c.json(body ?? { message: `This failure is set for "${match}".` }, status ?? 200);
}

/** Writes the log of requests and lets the set faults happen. */
export function tamper(state: Control): MiddlewareHandler {
  return async (c, next) => {
    state.count += 1;
    const entry = await entryOf(c, state.count);
    // A page shows a hundred pictures: they would push everything else out.
    if (!entry.path.startsWith('/media/')) state.log.push(entry);
    if (state.log.length > kept) state.log.shift();

    const called = `${entry.method} ${entry.path}`;
    const fault = state.faults.find(({ match, times }) => times !== 0 && (match === '*' || called.startsWith(match)));
    if (fault?.times) fault.times -= 1;
    if (fault?.delay) await new Promise((resolve) => setTimeout(resolve, fault.delay));
    const faulty = fault && answer(c, fault);
    if (!faulty) await next();
    entry.status = (faulty ?? c.res).status;
    return faulty;
  };
}

/** The handles by which tests and people steer the back end. */
export function control(state: Control, market: Market) {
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
      market.nextStates = Array.isArray(states) ? states.map(String) : [];
      return c.json({ states: market.nextStates });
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
