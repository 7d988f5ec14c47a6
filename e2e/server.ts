/** The exported web build and a back end of its own on one origin. */
import { readFile } from 'node:fs/promises';
import { extname, join } from 'node:path';
import { serve } from '@hono/node-server';
import { Hono } from 'hono';
import { makeBackend } from '../dev/backend/backend';
import type { Size } from '../dev/backend/market';
import { webBuild } from './build';

type Fault = {
  match: string;
  delay?: number;
  status?: number;
  body?: unknown;
  times?: number;
  html?: true;
  drop?: true;
};
type Held = { address: RegExp; end: Promise<void> };
type Asked = { method: string; path: string; query: Record<string, string>; body: unknown; status: number };

const types: Record<string, string> = {
  '.css': 'text/css',
  '.html': 'text/html; charset=utf-8',
  '.ico': 'image/x-icon',
  '.js': 'text/javascript',
  '.json': 'application/json',
  '.png': 'image/png',
  '.svg': 'image/svg+xml',
  '.ttf': 'font/ttf',
};

async function file(build: string, path: string) {
  const name = extname(path) ? path : '/index.html';
  try {
    const body = await readFile(join(build, decodeURIComponent(name)));
    return new Response(new Uint8Array(body), {
      headers: { 'content-type': types[extname(name)] ?? 'application/octet-stream' },
    });
  } catch {
    return new Response('Not found', { status: 404 });
  }
}

/** One back end for a journey, with what the journey may do to it. */
export class Backend {
  constructor(
    readonly origin: string,
    readonly close: () => void,
    private readonly held: Held[],
  ) {}

  private async send(method: string, path: string, body?: unknown) {
    const headers = { 'content-type': 'application/json' };
    const reply = await fetch(`${this.origin}/dev/${path}`, { method, headers, body: JSON.stringify(body) });
    if (!reply.ok) throw new Error(`/dev/${path}: ${await reply.text()}`);
    return reply;
  }

  /** Slows down or fails what matches, such as "GET /shared/featured-ads", until `mend`. */
  fault = (fault: Fault) => this.send('POST', 'faults', fault);
  mend = () => this.send('DELETE', 'faults');
  /**
   * Keeps what is asked for under matching addresses waiting until the returned function is called. A browser can do so,
   * too, but may let slip what is asked for just then.
   */
  hold(address: RegExp) {
    let release = () => {};
    const end = new Promise<void>((resolve) => {
      release = resolve;
    });
    this.held.push({ address, end });
    return release;
  }
  asked = async (path: string) =>
    ((await (await this.send('GET', 'log')).json()) as Asked[]).filter((request) => request.path.includes(path));
}

export function startBackend(build = webBuild, size?: Size) {
  const market = makeBackend(new Date(), size);
  const app = new Hono();
  const own = /^\/(shared|site|vehicles-api|properties-api|rewards|analytics|media|blob|web|dev)\//;
  const held: Held[] = [];
  app.all('*', async (c) => {
    await Promise.all(held.filter(({ address }) => address.test(c.req.url)).map(({ end }) => end));
    return own.test(c.req.path) ? market.fetch(c.req.raw, c.env) : file(build, c.req.path);
  });
  return new Promise<Backend>((resolve) => {
    const server = serve({ fetch: app.fetch, port: 0, hostname: '127.0.0.1' }, ({ port }) =>
      resolve(new Backend(`http://127.0.0.1:${port}`, () => server.close(), held)),
    );
  });
}
