import { join } from 'node:path';
import type { CDPSession, Page } from 'playwright-core';
import { launchBrowser, phone } from '../../e2e/browser';
import { exportWeb } from '../../e2e/build';
import { startBackend } from '../../e2e/server';
import { crowded } from '../backend/market';

const RUNS = 5;
/** By then a page of ads has come and is drawn (ms). */
const AT_REST = 400;

const build = join(import.meta.dirname, '../../dist/bench');

type Opened = { page: Page; tools: CDPSession };

/** The page's own working time: what else a busy machine does is no part of it. */
async function workOf({ tools }: Opened) {
  const { metrics } = await tools.send('Performance.getMetrics');
  return metrics.find(({ name }) => name === 'ThreadTime')?.value ?? Number.NaN;
}

/** How far the longest list of the page scrolls. */
const lengthOf = ({ page }: Opened) =>
  page.evaluate(() =>
    Math.max(...[...document.querySelectorAll('*')].map((box) => box.scrollHeight - box.clientHeight)),
  );

/** Goes to the end of the list until one more page of ads has come, and says what that has cost. */
async function loadPage(list: Opened) {
  const [before, length] = [await workOf(list), await lengthOf(list)];
  do {
    await list.page.evaluate((end) => {
      for (const box of document.querySelectorAll('*')) if (box.scrollHeight > end) box.scrollTop = end;
    }, length);
    await list.page.waitForTimeout(AT_REST);
  } while ((await lengthOf(list)) === length);
  return (await workOf(list)) - before;
}

/** Searches 2,000 cars in the built app: what one more page costs after 50 pages, as a multiple of that after 10. */
export async function measureResults() {
  exportWeb(build);
  const browser = await launchBrowser();
  const backend = await startBackend(build, crowded);
  const context = await browser.newContext(phone);
  async function search(pages: number): Promise<Opened> {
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

  const [short, long] = [await search(10), await search(50)];
  const ratios: number[] = [];
  for (let run = 0; run < RUNS; run++) {
    const after10 = await loadPage(short);
    ratios.push((await loadPage(long)) / after10);
  }
  await browser.close();
  backend.close();
  return ratios.sort((one, other) => one - other)[(RUNS - 1) / 2]!;
}
