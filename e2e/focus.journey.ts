import { expect, it } from 'vitest';
import { restartSignedIn } from './account';
import { expectNoFaults, openApp } from './app';

it('what is closed, chosen or refused leaves the focus where it was', async () => {
  const app = await openApp();
  const { page } = app;
  const button = (name: string) => page.getByRole('button', { name, exact: true }).filter({ visible: true }).last();
  const focus = () => page.evaluate(() => document.activeElement?.ariaLabel);
  await app.home();
  await page.getByPlaceholder('Search').first().fill('a');
  await page.keyboard.press('Enter');
  await app.sees(/QAR/);
  await button('SORT BY').press('Enter');
  await expect.poll(() => page.getByRole('dialog', { name: 'SORT BY' }).count()).toBe(1);
  await page.keyboard.press('Escape');
  await expect.poll(focus).toBe('SORT BY');
  await button('Clear').click();
  await expect.poll(focus).toBe('Search');

  await app.onBench((bench) => bench.open('SignIn'), null);
  await page.getByLabel('Username or Email').fill('demo');
  await page.getByLabel('Password', { exact: true }).fill('not this one');
  const refused = () => page.waitForResponse(/login/);
  // The page comes to rest while the form is busy.
  const answer = app.backend.hold(/login$/);
  await Promise.all([refused(), page.keyboard.press('Enter').then(app.still).then(answer)]);
  await expect.poll(focus).toBe('Password');
  await Promise.all([refused(), button('Sign In').click()]);
  await expect.poll(focus).toBe('Sign In');

  await restartSignedIn(app);
  const cars = { sectionName: 'Cars', listingName: 'active' } as const;
  await app.onBench((bench, params) => bench.open('MyAdsListScreen', params), cars);
  await button('More options').click();
  await page.getByRole('menuitem', { name: 'Delete' }).click();
  await page.getByRole('dialog').getByText('Cancel').click();
  await expect.poll(focus).toBe('More options');
  expectNoFaults(app);
});

it('a field that takes the focus does not pull at its page, which is still on its way', async () => {
  const app = await openApp();
  await app.home();
  const pulled = await app.page.evaluate(async () => {
    window.zellora?.open('SignIn');
    let field: HTMLElement | null = null;
    while (!field) {
      await new Promise(requestAnimationFrame);
      field = document.querySelector('input[autocomplete=username]');
    }
    field.focus();
    return [...document.querySelectorAll('*')].filter(({ scrollTop }) => scrollTop > 0).length;
  });
  expect(pulled).toBe(0);
  expectNoFaults(app);
});
