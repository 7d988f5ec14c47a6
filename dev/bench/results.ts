import { join } from 'node:path';
import type { CDPSession, Page } from 'playwright-core';
import { launchBrowser, phone } from '../../e2e/browser';
import { exportWebBuild } from '../../e2e/build';
import { startBackend } from '../../e2e/server';
import { LARGE_MARKET } from '../backend/market';

const RUNS = 5;
/** How long the next page of ads takes to load and render, at most. */
const PAGE_LOAD_MS = 400;

const buildFolder = join(import.meta.dirname, '../../dist/bench');

type OpenList = { page: Page; devTools: CDPSession };

/** Returns the CPU time that the page has used, in seconds. It doesn't include other work of the machine. */
async function getCpuTime({ devTools }: OpenList) {
  const { metrics } = await devTools.send('Performance.getMetrics');
  return metrics.find(({ name }) => name === 'ThreadTime')?.value ?? Number.NaN;
}

const getScrollLength = ({ page }: OpenList) =>
  page.evaluate(() =>
    Math.max(...[...document.querySelectorAll('*')].map((box) => box.scrollHeight - box.clientHeight)),
  );

/** Scrolls to the end of the list until the next page of ads has loaded, and returns the CPU time that this took. */
async function measureNextPage(list: OpenList) {
  const [before, length] = [await getCpuTime(list), await getScrollLength(list)];
  do {
    await list.page.evaluate((end) => {
      for (const box of document.querySelectorAll('*')) if (box.scrollHeight > end) box.scrollTop = end;
    }, length);
    await list.page.waitForTimeout(PAGE_LOAD_MS);
  } while ((await getScrollLength(list)) === length);
  return (await getCpuTime(list)) - before;
}

/**
 * Measures a search for 2,000 cars in a browser. Returns the CPU time for loading one more page after 50 pages, as a
 * multiple of the time after 10 pages.
 */
export async function measureSearchPaging() {
  exportWebBuild(buildFolder);
  const browser = await launchBrowser();
  const backend = await startBackend(buildFolder, LARGE_MARKET);
  const context = await browser.newContext(phone);
  async function search(pages: number): Promise<OpenList> {
    const page = await context.newPage();
    await page.goto(backend.origin);
    await page.getByText('QAR').first().waitFor();
    await page.evaluate(() => {
      const searchValues = { im_cl_category: 100556, cl_category: [11234] };
      window.zellora?.open('SearchStack', { screen: 'SearchScreen', params: { searchValues } });
    });
    await page.getByText(/^Results \d/).waitFor();
    await page.waitForTimeout(5 * PAGE_LOAD_MS);
    const list = { page, devTools: await context.newCDPSession(page) };
    await list.devTools.send('Performance.enable');
    for (let loaded = 1; loaded < pages; loaded++) await measureNextPage(list);
    return list;
  }

  const [short, long] = [await search(10), await search(50)];
  const ratios: number[] = [];
  for (let run = 0; run < RUNS; run++) {
    const after10 = await measureNextPage(short);
    ratios.push((await measureNextPage(long)) / after10);
  }
  await browser.close();
  backend.close();
  return ratios.sort((a, b) => a - b)[(RUNS - 1) / 2]!;
}
