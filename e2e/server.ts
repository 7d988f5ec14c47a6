/** Serves the exported web build and a local back end on the same origin. */
import { readFile } from 'node:fs/promises';
import { extname, join } from 'node:path';
import { serve } from '@hono/node-server';
import { Hono } from 'hono';
import { makeBackend } from '../dev/backend/backend';
import type { MarketSize } from '../dev/backend/market';
import { webBuildFolder } from './build';

type Fault = {
  match: string;
  delay?: number;
  status?: number;
  body?: unknown;
  times?: number;
  html?: true;
  drop?: true;
};
type BlockedRequests = { address: RegExp; end: Promise<void> };
type LoggedRequest = { method: string; path: string; query: Record<string, string>; body: unknown; status: number };

const CONTENT_TYPES: Record<string, string> = {
  '.css': 'text/css',
  '.html': 'text/html; charset=utf-8',
  '.ico': 'image/x-icon',
  '.js': 'text/javascript',
  '.json': 'application/json',
  '.png': 'image/png',
  '.svg': 'image/svg+xml',
  '.ttf': 'font/ttf',
};

/** Serves a file of the web build. Paths without a file extension are screens, which are all in `index.html`. */
async function serveFile(buildFolder: string, path: string) {
  const fileName = extname(path) ? path : '/index.html';
  try {
    const body = await readFile(join(buildFolder, decodeURIComponent(fileName)));
    return new Response(new Uint8Array(body), {
      headers: { 'content-type': CONTENT_TYPES[extname(fileName)] ?? 'application/octet-stream' },
    });
  } catch {
    return new Response('Not found', { status: 404 });
  }
}

export class JourneyBackend {
  constructor(
    readonly origin: string,
    readonly close: () => void,
    private readonly blockedRequests: BlockedRequests[],
  ) {}

  private async send(method: string, path: string, body?: unknown) {
    const headers = { 'content-type': 'application/json' };
    const response = await fetch(`${this.origin}/dev/${path}`, { method, headers, body: JSON.stringify(body) });
    if (!response.ok) throw new Error(`/dev/${path}: ${await response.text()}`);
    return response;
  }

  /** Delays or fails matching requests, such as "GET /shared/featured-ads", until `mend` is called. */
  fault = (fault: Fault) => this.send('POST', 'faults', fault);
  mend = () => this.send('DELETE', 'faults');
  /**
   * Blocks requests to matching URLs until the returned function is called. Playwright can block them in the browser,
   * but may miss requests that are sent at the same moment.
   */
  hold(address: RegExp) {
    let release = () => {};
    const end = new Promise<void>((resolve) => {
      release = resolve;
    });
    this.blockedRequests.push({ address, end });
    return release;
  }
  /** Returns the requests so far whose path contains this text. */
  asked = async (path: string) => {
    const response = await this.send('GET', 'log');
    const log: LoggedRequest[] = await response.json();
    return log.filter((request) => request.path.includes(path));
  };
}

export function startBackend(buildFolder = webBuildFolder, size?: MarketSize) {
  const backend = makeBackend(new Date(), size);
  const app = new Hono();
  const backendPaths = /^\/(shared|site|vehicles-api|properties-api|rewards|analytics|media|blob|web|dev)\//;
  const blockedRequests: BlockedRequests[] = [];
  app.all('*', async (c) => {
    for (const { address, end } of [...blockedRequests]) if (address.test(c.req.url)) await end;
    return backendPaths.test(c.req.path) ? backend.fetch(c.req.raw, c.env) : serveFile(buildFolder, c.req.path);
  });
  return new Promise<JourneyBackend>((resolve) => {
    const server = serve({ fetch: app.fetch, port: 0, hostname: '127.0.0.1' }, ({ port }) =>
      resolve(new JourneyBackend(`http://127.0.0.1:${port}`, () => server.close(), blockedRequests)),
    );
  });
}
