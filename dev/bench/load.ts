import { join } from 'node:path';
import { gzipSync } from 'node:zlib';
import type { Browser, BrowserContext, Response } from 'playwright-core';
import { launchBrowser, phone } from '../../e2e/browser';
import { exportWeb } from '../../e2e/build';
import { startBackend } from '../../e2e/server';
import { scroll, scrollLength } from './scrolling';

const RUNS = 7;
/** How many times as slow as this machine the browser is. */
const SLOWED = 4;
/** By then the home has drawn all its rows (ms). */
const AT_REST = 3000;

const builds = join(import.meta.dirname, '../../dist/bench');
export const appBuild = join(builds, 'app');

/** When something was drawn, and when one could see it (ms from the start of the page). */
type Sight = { drawn: number; seen: number };

/** In every page of `context`: waits for an element of this role that holds `words`. */
function lookOut(context: BrowserContext, role: string, words: string) {
  return context.addInitScript(
    ([selector, text]) => {
      const sight = new Promise<Sight>((resolve) => {
        let drawn = 0;
        const look = () => {
          const found = [...document.querySelectorAll(selector)].find((place) => place.textContent.includes(text));
          const visible = found?.checkVisibility({ opacityProperty: true });
          if (found && (visible || !drawn)) {
            // A frame is drawn once its callbacks have run.
            setTimeout(() => {
              drawn ||= performance.now();
              if (visible) resolve({ drawn, seen: performance.now() });
            });
          }
          if (!visible) requestAnimationFrame(look);
        };
        look();
      });
      Object.assign(window, { sight });
    },
    [role, words] as const,
  );
}

async function visit({ context, address }: Opened, slowed = 1, onResponse?: (response: Response) => void) {
  const page = await context.newPage();
  if (onResponse) page.on('response', onResponse);
  const tools = await context.newCDPSession(page);
  await tools.send('Emulation.setCPUThrottlingRate', { rate: slowed });
  await page.goto(address);
  const sight: Sight = await page.evaluate('sight');
  return { page, tools, sight };
}

/** Serves one build to a browser of its own, and loads it once, so that the next load finds its caches filled. */
async function open(browser: Browser, build: string, role: string, words: string) {
  const backend = await startBackend(join(builds, build));
  const context = await browser.newContext(phone);
  await lookOut(context, role, words);
  const opened = { context, address: backend.origin, close: backend.close };

  const scripts: Promise<Buffer>[] = [];
  const { page } = await visit(opened, 1, (response) => {
    if (response.request().resourceType() === 'script') scripts.push(response.body());
  });
  const fetched = await Promise.all(scripts.slice());
  await page.waitForTimeout(AT_REST);
  await page.close();
  return { ...opened, kilobytes: fetched.reduce((sum, body) => sum + gzipSync(body).length, 0) / 1000 };
}
type Opened = Pick<Awaited<ReturnType<typeof open>>, 'context' | 'address'>;

/** Scrolls the page to its end and back, and says how long its longest frame took (ms). */
async function longestFrame({ page, tools }: Awaited<ReturnType<typeof visit>>) {
  await page.waitForTimeout(AT_REST);
  await page.evaluate(() => {
    const frames: number[] = [];
    let last = performance.now();
    const count = (now: number) => {
      frames.push(now - last);
      last = now;
      requestAnimationFrame(count);
    };
    requestAnimationFrame(count);
    Object.assign(window, { frames });
  });
  const distance = await scrollLength(page);
  for (const way of [-distance, distance]) await scroll(tools, way);
  return page.evaluate<number>('Math.max(...frames)');
}

/** Taps the first ad, and says how long it took until its page had the title and a picture (ms). */
async function openAd({ page }: Pick<Awaited<ReturnType<typeof visit>>, 'page'>) {
  const card = page.getByRole('button', { name: /QAR/ }).first();
  await card.evaluate((element) => {
    const headings = () => [...document.querySelectorAll('[role=heading]')];
    const former = new Set(headings());
    const opened = new Promise<number>((resolve) => {
      const wait = ({ timeStamp }: Pick<Event, 'timeStamp'>) => {
        const isNamed = headings().some((one) => !former.has(one) && element.textContent.includes(one.textContent));
        const picture = document.querySelector<HTMLImageElement>('[aria-label="Picture 1"] img');
        if (isNamed && picture?.complete) setTimeout(() => resolve(performance.now() - timeStamp));
        else requestAnimationFrame(() => wait({ timeStamp }));
      };
      window.addEventListener('pointerup', wait, { capture: true, once: true });
    });
    Object.assign(window, { opened });
  });
  await card.click();
  return page.evaluate<number>('opened');
}

export const middle = (figures: number[]) =>
  figures.toSorted((one, other) => one - other)[Math.floor(figures.length / 2)]!;

/** The built app in a slow browser, beside an empty app of the same libraries: in turn, so that a busy machine slows both. */
export async function measureLoad() {
  exportWeb(appBuild);
  exportWeb(join(builds, 'empty'), join(import.meta.dirname, 'empty'));
  const browser = await launchBrowser();
  const app = await open(browser, 'app', '[role=button]', 'QAR');
  const empty = await open(browser, 'empty', 'div', 'Zellora');
  // From now on the phone has the first ad.
  const { page } = await visit(app);
  await openAd({ page });
  await page.waitForTimeout(AT_REST);
  await page.close();

  const runs = [];
  for (let run = 0; run < RUNS; run++) {
    const least = await visit(empty, SLOWED);
    await least.page.close();
    const home = await visit(app, SLOWED);
    const frame = await longestFrame(home);
    const ad = await openAd(home);
    runs.push({ ...home.sight, empty: least.sight.drawn, frame, ad, adFrame: await longestFrame(home) });
    await home.page.close();
  }
  await browser.close();
  app.close();
  empty.close();
  return {
    kilobytes: app.kilobytes,
    timesEmpty: middle(runs.map(({ drawn, empty }) => drawn / empty)),
    empty: middle(runs.map((run) => run.empty)),
    drawn: middle(runs.map(({ drawn }) => drawn)),
    seen: middle(runs.map(({ seen }) => seen)),
    frame: middle(runs.map(({ frame }) => frame)),
    ad: middle(runs.map(({ ad }) => ad)),
    adFrame: middle(runs.map(({ adFrame }) => adFrame)),
  };
}
