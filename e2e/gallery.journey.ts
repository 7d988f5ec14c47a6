import { expect, it } from 'vitest';
import { expectNoFaults, type Look, looks, openApp } from './app';

async function openGallery(look: Look) {
  const app = await openApp(look);
  await app.gallery();
  return app;
}

it.each(looks)('the gallery renders all UI components: %o', async (look) => {
  const app = await openGallery(look);
  const page = app.page.getByTestId('gallery');
  const getPageHeight = () => page.evaluate((view) => view.scrollHeight);
  const showWholePage = async () => {
    await app.page.setViewportSize({ width: 390, height: await getPageHeight() });
    await app.page.waitForLoadState('networkidle');
  };
  await showWholePage();
  // The page is longer now that all its pictures and ads have loaded.
  await showWholePage();
  await app.picture('gallery');
  expectNoFaults(app);
});

it.each([
  { language: 'en', theme: 'light', price: 'Price', brandNew: 'Brand new only', birthday: 'Date Of Birth' },
  { language: 'ar', theme: 'dark', price: 'السعر', brandNew: 'الجديد فقط', birthday: 'تاريخ الميلاد' },
] as const)(
  'a form can be filled in with the keyboard: $language',
  async ({ price: priceLabel, brandNew, birthday, ...look }) => {
    const app = await openGallery(look);
    const { page } = app;

    const price = page.getByLabel(priceLabel);
    await price.fill('12500.5');
    for (const key of ['Home', 'ArrowRight', 'ArrowRight', '3', 'x', '4']) await price.press(key);
    await expect.poll(() => price.inputValue()).toBe('1,234,500.5');

    const box = page.getByRole('checkbox', { name: brandNew });
    await box.press('Space');
    expect(await box.getAttribute('aria-checked')).toBe('false');

    await page.getByRole('button', { name: birthday }).press('Enter');
    const sheet = page.getByRole('dialog');
    await sheet.locator('input').fill('1990-02-28');
    await sheet.getByRole('button').last().press('Enter');
    await page.getByRole('button', { name: `${birthday}, 1990-02-28` }).waitFor();
    expectNoFaults(app);
  },
);

it('a dialog traps the focus, and returns it when it closes', async () => {
  const app = await openGallery({});
  const { page } = app;
  const questionButton = page.getByRole('button', { name: 'Question' });
  await questionButton.press('Enter');
  const getFocusedText = () => page.evaluate(() => document.activeElement?.textContent);
  await expect.poll(getFocusedText).toBe('Cancel');
  for (const next of ['Yes', 'Cancel']) {
    await page.keyboard.press('Tab');
    await expect.poll(getFocusedText).toBe(next);
  }
  await page.keyboard.press('Enter');
  await expect.poll(getFocusedText).toBe('Question');
  expectNoFaults(app);
});
