/** Opens the exported web build in a phone-sized browser, with a local back end of its own on the same origin. */
import { join } from 'node:path';
import type { Browser, Page } from 'playwright-core';
import { afterAll, afterEach, expect } from 'vitest';
import type { RouteName } from '../App/config/RouteConstants';
import type { testBench } from '../App/testBench.web';
import { launchBrowser, phone } from './browser';
import { type JourneyBackend, startBackend } from './server';

export type Look = { language?: 'en' | 'ar'; theme?: 'light' | 'dark' };
type Start = Look & {
  path?: string;
  /** Doubles the browser's text size. */
  largeText?: boolean;
  /** Prepares the back end or the browser before the app is loaded. */
  prepare?: (backend: JourneyBackend, app: App) => Promise<unknown>;
};

export const looks: Required<Look>[] = [
  { language: 'en', theme: 'light' },
  { language: 'en', theme: 'dark' },
  { language: 'ar', theme: 'light' },
  { language: 'ar', theme: 'dark' },
];

/** English in the light theme, and Arabic in the dark one. */
export const languages = looks.filter(({ language, theme }) => (language === 'ar') === (theme === 'dark'));

let browser: Promise<Browser> | undefined;
const opened: (() => Promise<void>)[] = [];

afterEach(async () => {
  for (const close of opened.splice(0)) await close();
});
afterAll(async () => (await browser)?.close());

/** Waits for so many animation frames. Unlike a fixed time, this is also reliable on a busy machine. */
export const frames = (page: Page, count: number) =>
  page.evaluate(async (frameCount) => {
    for (let frame = 0; frame < frameCount; frame++) await new Promise(requestAnimationFrame);
  }, count);

export class App {
  /** Errors that the app has thrown or logged, which tests expect to be none. */
  readonly faults: string[] = [];

  constructor(
    readonly page: Page,
    readonly backend: JourneyBackend,
    private readonly look: Required<Look>,
  ) {
    page.on('pageerror', (error) => this.faults.push(String(error.stack ?? error)));
    page.on('console', (line) => {
      if (line.type() === 'error' && !line.text().startsWith('Failed to load resource')) this.faults.push(line.text());
    });
  }

  /**
   * Runs `task` inside the page, with the app's test bench (`App/testBench.web.ts`) and `argument`. The page gets the
   * source code of `task`, so the function can't use variables of the test.
   */
  onBench = <Argument, Result>(task: (bench: typeof testBench, argument: Argument) => Result, argument: Argument) =>
    this.page.evaluate(
      ([source, value]) => new Function('bench', 'value', `return (${source})(bench, value)`)(window.zellora, value),
      [String(task), argument] as const,
    ) as Promise<Awaited<Result>>;

  text = (words: string | RegExp) => this.page.getByText(words, { exact: typeof words === 'string' });
  sees = (words: string | RegExp) => this.text(words).filter({ visible: true }).first().waitFor();
  /** Waits until this screen is on top, with at least these route parameters. */
  shows = (name: RouteName, params?: object) =>
    expect
      .poll(() => this.onBench((bench) => bench.screen(), null))
      .toMatchObject(params ? { name, params } : { name });
  /** Waits until all animations have ended. */
  still = () => this.onBench((bench) => bench.still(), null);
  /** Waits until the home screen is open and its transition has ended: an earlier tap would miss its target. */
  async home() {
    await this.shows('HomeScreen');
    await this.still();
  }
  /** Opens the gallery of all UI components, scrolled to this section. */
  async gallery(section = 'Gallery') {
    await this.home();
    await this.onBench((bench) => bench.open('Gallery'), null);
    const heading = this.page.getByRole('heading', { name: section, exact: true });
    await heading.waitFor();
    await heading.evaluate((element) => element.scrollIntoView());
  }
  /** Returns the visible buttons that leave a screen. */
  back = () => this.page.getByRole('button', { name: /^(Back|Close|Skip|رجوع|إغلاق|تخطّي)$/ }).filter({ visible: true });
  /** Leaves the screen. The header ignores taps that follow each other too quickly, so this taps until it works. */
  async goBack() {
    await this.still();
    const getScreenKey = () => this.onBench((bench) => bench.screen()?.key, null);
    const previousKey = await getScreenKey();
    const tapBack = async () => {
      await this.back().last().click();
      return getScreenKey();
    };
    await expect.poll(tapBack).not.toBe(previousKey);
  }

  /** Scrolls with the mouse wheel, and waits until the scrolling has ended. */
  async scroll(x: number, y: number) {
    // Listen before the scrolling starts. `evaluateHandle` would wait for a promise that isn't inside an object.
    const scroll = await this.page.evaluateHandle(() => ({
      end: new Promise<void>((resolve) =>
        document.addEventListener('scrollend', () => resolve(), { capture: true, once: true }),
      ),
    }));
    await this.page.mouse.wheel(x, y);
    await scroll.evaluate(({ end }) => end);
  }

  /** Saves a screenshot as `e2e/pictures/NAME-LANGUAGE-THEME.png`. */
  async picture(name: string) {
    await this.page.evaluate(() => document.fonts.ready);
    await this.still();
    const path = join(import.meta.dirname, 'pictures', `${name}-${this.look.language}-${this.look.theme}.png`);
    await this.page.screenshot({ path });
  }
}

/** Opens the app in a new browser context, with a new back end. Both are closed after the test. */
export async function openApp({ language = 'en', theme = 'light', path = '/', largeText, prepare }: Start = {}) {
  browser ??= launchBrowser();
  const backend = await startBackend();
  const context = await (await browser).newContext({ ...phone, colorScheme: theme });
  opened.push(async () => {
    await context.close();
    backend.close();
  });
  await context.addInitScript(
    (direction) => {
      // This runs at each load of a page. Keep what the app itself has stored since the first one.
      if (localStorage.getItem('zellora:direction') === null) localStorage.setItem('zellora:direction', direction);
    },
    language === 'ar' ? 'rtl' : 'ltr',
  );
  const page = await context.newPage();
  page.setDefaultTimeout(60_000);
  if (largeText) {
    const browserSettings = await context.newCDPSession(page);
    await browserSettings.send('Page.setFontSizes', { fontSizes: { standard: 32 } });
  }
  const app = new App(page, backend, { language, theme });
  await prepare?.(backend, app);
  await page.goto(backend.origin + path);
  return app;
}

export const expectNoFaults = (app: App) => expect(app.faults).toEqual([]);
