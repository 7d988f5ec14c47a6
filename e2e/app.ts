/** The app as a journey holds it: the exported web build and a back end of its own on one origin, in a phone-sized browser. */
import { readFile } from 'node:fs/promises';
import { extname, join } from 'node:path';
import { serve } from '@hono/node-server';
import { Hono } from 'hono';
import { type Browser, chromium, type Page } from 'playwright-core';
import { afterAll, afterEach, expect } from 'vitest';
import type { RouteName } from '../App/config/RouteConstants';
import type { testBench } from '../App/testBench.web';
import { makeBackend } from '../dev/backend/backend';
import { findBrowser } from './browser';
import { webBuild } from './build';

export type Look = { language?: 'en' | 'ar'; theme?: 'light' | 'dark' };
type Start = Look & {
  /** The page to open, "/" unless given. */
  path?: string;
  /** Runs on the back end before the app asks it anything. */
  prepare?: (backend: Backend) => Promise<unknown>;
};
type Fault = {
  match: string;
  delay?: number;
  status?: number;
  body?: unknown;
  times?: number;
  html?: true;
  drop?: true;
};
export type Asked = { method: string; path: string; query: Record<string, string>; body: unknown; status: number };

export const looks: Required<Look>[] = [
  { language: 'en', theme: 'light' },
  { language: 'en', theme: 'dark' },
  { language: 'ar', theme: 'light' },
  { language: 'ar', theme: 'dark' },
];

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

async function file(path: string) {
  const name = extname(path) ? path : '/index.html';
  try {
    const body = await readFile(join(webBuild, decodeURIComponent(name)));
    return new Response(new Uint8Array(body), {
      headers: { 'content-type': types[extname(name)] ?? 'application/octet-stream' },
    });
  } catch {
    return new Response('Not found', { status: 404 });
  }
}

/** One back end for a journey, with what the journey may do to it. */
class Backend {
  constructor(
    readonly origin: string,
    readonly close: () => void,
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
  asked = async (path: string) =>
    ((await (await this.send('GET', 'log')).json()) as Asked[]).filter((request) => request.path.includes(path));
}

function startBackend() {
  const market = makeBackend();
  const app = new Hono();
  const own = /^\/(shared|site|vehicles-api|properties-api|rewards|analytics|media|blob|web|dev)\//;
  app.all('*', (c) => (own.test(c.req.path) ? market.fetch(c.req.raw, c.env) : file(c.req.path)));
  return new Promise<Backend>((resolve) => {
    const server = serve({ fetch: app.fetch, port: 0, hostname: '127.0.0.1' }, ({ port }) =>
      resolve(new Backend(`http://127.0.0.1:${port}`, () => server.close())),
    );
  });
}

let browser: Promise<Browser> | undefined;
const opened: (() => Promise<void>)[] = [];

afterEach(async () => {
  for (const close of opened.splice(0)) await close();
});
afterAll(async () => (await browser)?.close());

const launch = async () =>
  chromium.launch({ executablePath: await findBrowser(), args: ['--disable-gpu', '--disable-quic'] });

export class App {
  /** What the app threw or logged as an error: `expect(app.faults).toEqual([])`. */
  readonly faults: string[] = [];

  constructor(
    readonly page: Page,
    readonly backend: Backend,
    private readonly look: Required<Look>,
  ) {
    page.on('pageerror', (error) => this.faults.push(String(error.stack ?? error)));
    page.on('console', (line) => {
      if (line.type() === 'error' && !line.text().startsWith('Failed to load resource')) this.faults.push(line.text());
    });
  }

  /** The phone services' test bench inside the page; `task` runs there. */
  onBench = <Argument, Result>(task: (bench: typeof testBench, argument: Argument) => Result, argument: Argument) =>
    this.page.evaluate(
      ([source, given]) => new Function('bench', 'given', `return (${source})(bench, given)`)(window.zellora, given),
      [String(task), argument] as const,
    ) as Promise<Awaited<Result>>;

  text = (words: string | RegExp) => this.page.getByText(words, { exact: typeof words === 'string' });
  sees = (words: string | RegExp) => this.text(words).filter({ visible: true }).first().waitFor();
  /** Waits until this screen is open, given at least these parameters. */
  shows = (name: RouteName, params?: object) =>
    expect
      .poll(() => this.onBench((bench) => bench.screen(), null))
      .toMatchObject(params ? { name, params } : { name });
  tap = (words: string | RegExp) => this.text(words).filter({ visible: true }).first().click();

  /** Saves e2e/pictures/NAME-LANGUAGE-THEME.png, for people to look at. */
  async picture(name: string) {
    await this.page.evaluate(() => document.fonts.ready);
    await this.page.waitForTimeout(300);
    const path = join(import.meta.dirname, 'pictures', `${name}-${this.look.language}-${this.look.theme}.png`);
    await this.page.screenshot({ path });
  }
}

export async function openApp({ language = 'en', theme = 'light', path = '/', prepare }: Start = {}) {
  browser ??= launch();
  const backend = await startBackend();
  await prepare?.(backend);
  const context = await (await browser).newContext({
    viewport: { width: 390, height: 844 },
    deviceScaleFactor: 2,
    hasTouch: true,
    isMobile: true,
    colorScheme: theme,
    reducedMotion: 'no-preference',
  });
  opened.push(async () => {
    await context.close();
    backend.close();
  });
  await context.addInitScript(
    (direction) => {
      localStorage.getItem('zellora:direction') ?? localStorage.setItem('zellora:direction', direction);
    },
    language === 'ar' ? 'rtl' : 'ltr',
  );
  const page = await context.newPage();
  page.setDefaultTimeout(15_000);
  const app = new App(page, backend, { language, theme });
  await page.goto(backend.origin + path);
  return app;
}

export const expectNoFaults = (app: App) => expect(app.faults).toEqual([]);
