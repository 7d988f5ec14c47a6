import { expect, it } from 'vitest';
import { expectNoFaults, languages, openApp } from './app';

const findClippedTexts = (boxes: (HTMLElement | SVGElement)[]) =>
  boxes
    .filter((box) => box.scrollWidth > box.clientWidth || box.scrollHeight > box.clientHeight)
    .map(({ textContent }) => textContent);

it.each(languages)(
  'prices, tabs and section titles are not clipped when the text is twice as large: %o',
  async (look) => {
    const app = await openApp({ ...look, largeText: true });
    await app.home();
    const prices = app.page.getByRole('button').getByText(/[\d,]+ (QAR|ر\.ق)/);
    await expect.poll(() => prices.count()).toBeGreaterThan(10);
    expect(await prices.first().evaluate((price) => getComputedStyle(price).fontSize)).toBe('28px');
    await expect.poll(() => prices.evaluateAll(findClippedTexts)).toEqual([]);
    expect(await app.page.getByRole('tab').locator('[dir]').evaluateAll(findClippedTexts)).toEqual([]);
    await app.picture('large-home');

    await app.onBench((bench) => bench.open('Home', { screen: 'HomeStack', params: { screen: 'HomeSections' } }), null);
    const sections = app.page.getByRole('button', { name: /^(Remove|إزالة)/ }).locator('..');
    await expect.poll(() => sections.count()).toBeGreaterThan(5);
    expect(await sections.evaluateAll(findClippedTexts)).toEqual([]);
    await app.picture('large-sections');
    expectNoFaults(app);
  },
);
