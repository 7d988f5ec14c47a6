import { expect, it } from 'vitest';
import { restartSignedIn } from './account';
import { expectNoFaults, openApp } from './app';

it('the focus returns to its element after a dialog, a selection or a failed sign-in', async () => {
  const app = await openApp();
  const { page } = app;
  const getButton = (name: string) => page.getByRole('button', { name, exact: true }).filter({ visible: true }).last();
  const getFocusedLabel = () => page.evaluate(() => document.activeElement?.ariaLabel);
  await app.home();
  await page.getByPlaceholder('Search').first().fill('a');
  await page.keyboard.press('Enter');
  await app.sees(/QAR/);
  await getButton('SORT BY').press('Enter');
  await expect.poll(() => page.getByRole('dialog', { name: 'SORT BY' }).count()).toBe(1);
  await page.keyboard.press('Escape');
  await expect.poll(getFocusedLabel).toBe('SORT BY');
  await getButton('Clear').click();
  await expect.poll(getFocusedLabel).toBe('Search');

  await app.onBench((bench) => bench.open('SignIn'), null);
  await page.getByLabel('Username or Email').fill('demo');
  await page.getByLabel('Password', { exact: true }).fill('not this one');
  const waitForRejection = () => page.waitForResponse(/login/);
  // Wait for the end of all animations before the response arrives.
  const releaseResponse = app.backend.hold(/login$/);
  await Promise.all([waitForRejection(), page.keyboard.press('Enter').then(app.still).then(releaseResponse)]);
  await expect.poll(getFocusedLabel).toBe('Password');
  await Promise.all([waitForRejection(), getButton('Sign In').click()]);
  await expect.poll(getFocusedLabel).toBe('Sign In');

  await restartSignedIn(app);
  const cars = { sectionName: 'Cars', listingName: 'active' } as const;
  await app.onBench((bench, params) => bench.open('MyAdsListScreen', params), cars);
  await getButton('More options').click();
  await page.getByRole('menuitem', { name: 'Delete' }).click();
  await page.getByRole('dialog').getByText('Cancel').click();
  await expect.poll(getFocusedLabel).toBe('More options');
  expectNoFaults(app);
});

it('focusing a field during a transition does not scroll the page', async () => {
  const app = await openApp();
  await app.home();
  const scrolledElements = await app.page.evaluate(async () => {
    window.zellora?.open('SignIn');
    let field: HTMLElement | null = null;
    while (!field) {
      await new Promise(requestAnimationFrame);
      field = document.querySelector('input[autocomplete=username]');
    }
    field.focus();
    return [...document.querySelectorAll('*')].filter(({ scrollTop }) => scrollTop > 0).length;
  });
  expect(scrolledElements).toBe(0);
  expectNoFaults(app);
});
