import { join } from 'node:path';
import type { CDPSession, Page } from 'playwright-core';
import { launchBrowser, phone } from '../../e2e/browser';
import { exportWebBuild } from '../../e2e/build';
import { startBackend } from '../../e2e/server';
import { LARGE_MARKET } from '../backend/market';
import { getMedian } from './getMedian';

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

/** Returns how far the list can be scrolled, which is further than any other element. */
const getScrollLength = ({ page }: OpenList) =>
  page.evaluate(() =>
    Math.max(...[...document.querySelectorAll('*')].map((box) => box.scrollHeight - box.clientHeight)),
  );

/** Scrolls to the end of the list until the next page of ads has loaded, and returns the CPU time that this took. */
async function measureNextPage(list: OpenList) {
  const cpuTimeBefore = await getCpuTime(list);
  const scrollLength = await getScrollLength(list);
  do {
    await list.page.evaluate((end) => {
      // Only the list is this high.
      for (const box of document.querySelectorAll('*')) if (box.scrollHeight > end) box.scrollTop = end;
    }, scrollLength);
    await list.page.waitForTimeout(PAGE_LOAD_MS);
  } while ((await getScrollLength(list)) === scrollLength);
  return (await getCpuTime(list)) - cpuTimeBefore;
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
  /** Opens a search in a new tab, and scrolls until so many pages of results have loaded. */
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

  const shortList = await search(10);
  const longList = await search(50);
  const ratios: number[] = [];
  for (let run = 0; run < RUNS; run++) {
    const timeAfter10Pages = await measureNextPage(shortList);
    const timeAfter50Pages = await measureNextPage(longList);
    ratios.push(timeAfter50Pages / timeAfter10Pages);
  }
  await browser.close();
  backend.close();
  return getMedian(ratios);
}
