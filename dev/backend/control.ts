import { Hono, type MiddlewareHandler } from 'hono';
import { type Market, makeMarket } from './market';

interface Entry {
  id: number;
  method: string;
  path: string;
  query: Record<string, string | string[]>;
  headers: Record<string, string>;
  body: string;
  status: number;
  at: string;
}

/** How requests that match shall go wrong. */
interface Fault {
  /** "GET /shared/featured-ads", the start of it, or "*". */
  match: string;
  delay?: number;
  status?: number;
  body?: unknown;
  times?: number;
  html?: boolean;
  drop?: boolean;
}

export interface Control {
  log: Entry[];
  faults: Fault[];
  count: number;
}

export const makeControl = (): Control => ({ log: [], faults: [], count: 0 });

const secret = new Set(['authorization', 'cookie', 'x-api-key']);
const kept = 1000;

function queryOf(url: string): Entry['query'] {
  const { searchParams } = new URL(url);
  return Object.fromEntries(
    [...new Set(searchParams.keys())].map((name) => {
      const all = searchParams.getAll(name);
      return [name, all.length > 1 ? all : (all[0] ?? '')];
    }),
  );
}

const withoutSecrets = (body: string) =>
  body.replace(/("?\b(?:password|token|access_token)"?\s*[=:]\s*"?)[^&",}]*/gi, '$1…');

/** Writes the log of requests and lets the set faults happen. */
export function tamper(state: Control): MiddlewareHandler {
  return async (c, next) => {
    const called = `${c.req.method} ${c.req.path}`;
    const headers = c.req.header();
    state.count += 1;
    const entry: Entry = {
      id: state.count,
      method: c.req.method,
      path: c.req.path,
      query: queryOf(c.req.url),
      headers: Object.fromEntries(
        Object.entries(headers).map(([name, value]) => [name, secret.has(name) && value ? '…' : value]),
      ),
      body:
        c.req.method === 'GET' || c.req.method === 'PUT' || /^multipart/.test(headers['content-type'] ?? '')
          ? ''
          : withoutSecrets(await c.req.text()),
      status: 0,
      at: new Date().toISOString(),
    };
    state.log.push(entry);
    if (state.log.length > kept) state.log.shift();

    const fault = state.faults.find(({ match, times }) => times !== 0 && (match === '*' || called.startsWith(match)));
    if (fault) {
      if (fault.times !== undefined) fault.times -= 1;
      if (fault.delay) await new Promise((resolve) => setTimeout(resolve, fault.delay));
      if (fault.drop) {
        (c.env as { incoming?: { destroy(): void } } | undefined)?.incoming?.destroy();
        return c.body(null, 503);
      }
      if (fault.html) {
        entry.status = fault.status ?? 502;
        return c.body('<html><body><h1>Bad gateway</h1></body></html>', entry.status as 502, {
          'content-type': 'text/html',
        });
      }
      if (fault.status || fault.body !== undefined) {
        entry.status = fault.status ?? 200;
        return c.json(fault.body ?? { message: `Fault set for ${fault.match}.` }, entry.status as 500);
      }
    }
    await next();
    entry.status = c.res.status;
    return undefined;
  };
}

/** The handles by which tests and people steer the back end. */
export function control(state: Control, market: Market) {
  return new Hono()
    .get('/log', (c) => c.json(state.log.filter(({ id }) => id > Number(c.req.query('since') ?? 0))))
    .delete('/log', (c) => {
      state.log.length = 0;
      return c.json({ cleared: true });
    })
    .post('/faults', async (c) => {
      const fault = (await c.req.json()) as Fault;
      if (typeof fault.match !== 'string') return c.json({ message: '"match" is missing.' }, 422);
      state.faults.push({ ...fault });
      return c.json({ faults: state.faults }, 201);
    })
    .delete('/faults', (c) => {
      state.faults.length = 0;
      return c.json({ faults: [] });
    })
    .post('/reset', (c) => {
      Object.assign(market, makeMarket(market.start));
      return c.json({ reset: true });
    })
    .get('/analytics', (c) => c.json(market.analytics));
}
