import type { CDPSession, Page } from 'playwright-core';
import { launchBrowser, phone } from '../../e2e/browser';
import { startBackend } from '../../e2e/server';
import { crowded } from '../backend/market';
import { appBuild, middle } from './load';
import { scroll, scrollLength } from './scrolling';

const RUNS = 5;
const ADS = 300;
/** An ad's height in the list, with the gap below it. */
const AD = 169;
/** By then a page of ads has come and is drawn (ms). */
const AT_REST = 400;

// All figures are the page's own working time: what else a busy machine does is no part of it.

type Traced = { pid: number; tid: number; tdur?: number; args: { name?: string } };
type Opened = { page: Page; tools: CDPSession };

/** The longest piece of work that held the page up while its list moved (ms). */
async function longestWork({ tools }: Opened, distance: number) {
  const events: Traced[] = [];
  tools.on('Tracing.dataCollected', ({ value }) => events.push(...(value as unknown as Traced[])));
  const complete = new Promise((resolve) => tools.once('Tracing.tracingComplete', resolve));
  await tools.send('Tracing.start', { traceConfig: { includedCategories: ['toplevel', '__metadata'] } });
  await scroll(tools, distance);
  await tools.send('Tracing.end');
  await complete;
  const threadOf = ({ pid, tid }: Traced) => `${pid} ${tid}`;
  const pages = new Set(events.filter(({ args }) => args.name === 'CrRendererMain').map(threadOf));
  return Math.max(...events.filter((event) => pages.has(threadOf(event))).map(({ tdur = 0 }) => tdur / 1000));
}

async function workOf({ tools }: Opened) {
  const { metrics } = await tools.send('Performance.getMetrics');
  return 1000 * (metrics.find(({ name }) => name === 'ThreadTime')?.value ?? Number.NaN);
}

/** Goes to the end of the list until one more page of ads has come, and says what that has cost (ms). */
async function loadPage(list: Opened) {
  const [before, length] = [await workOf(list), await scrollLength(list.page)];
  do {
    await list.page.evaluate((end) => {
      for (const box of document.querySelectorAll('*')) if (box.scrollHeight > end) box.scrollTop = end;
    }, length);
    await list.page.waitForTimeout(AT_REST);
  } while ((await scrollLength(list.page)) === length);
  return (await workOf(list)) - before;
}

/** Searches 2,000 cars in the built app, and goes through what is found. */
export async function measureResults() {
  const browser = await launchBrowser();
  const backend = await startBackend(appBuild, crowded);
  const context = await browser.newContext(phone);
  async function search(pages = 1): Promise<Opened> {
    const page = await context.newPage();
    await page.goto(backend.origin);
    await page.getByText('QAR').first().waitFor();
    await page.evaluate(() => {
      const searchValues = { im_cl_category: 100556, cl_category: [11234] };
      window.zellora?.open('SearchStack', { screen: 'SearchScreen', params: { searchValues } });
    });
    await page.getByText(/^Results \d/).waitFor();
    await page.waitForTimeout(5 * AT_REST);
    const list = { page, tools: await context.newCDPSession(page) };
    await list.tools.send('Performance.enable');
    for (let loaded = 1; loaded < pages; loaded++) await loadPage(list);
    return list;
  }

  const works: number[] = [];
  for (let run = 0; run < RUNS; run++) {
    const list = await search();
    works.push(await longestWork(list, -ADS * AD));
    await list.page.close();
  }
  // In turn, so that a busy machine slows both.
  const [short, long] = [await search(10), await search(50)];
  const costs = [];
  for (let run = 0; run < RUNS; run++) costs.push([await loadPage(short), await loadPage(long)] as const);
  await browser.close();
  backend.close();
  return {
    work: middle(works),
    after10: middle(costs.map(([cost]) => cost)),
    after50: middle(costs.map(([, cost]) => cost)),
  };
}
