import { expect, it } from 'vitest';
import { expectNoFaults, languages, openApp } from './app';

const featuredAds = '/shared/featured-ads';

it.each(languages)('a first visit waits on the splash for the ads, a second one does not: %o', async (look) => {
  let release = () => {};
  const app = await openApp({
    ...look,
    prepare: async (backend) => {
      release = backend.hold(/featured-ads$/);
    },
  });
  const splash = app.page.getByRole('img', { name: 'Zellora' });
  const tabs = app.page.getByRole('tab');
  await splash.waitFor();
  expect(await tabs.count()).toBe(0);
  await app.picture('splash');
  release();
  await tabs.first().waitFor();
  await splash.waitFor({ state: 'detached' });

  // The splash leaves after some seconds in any case: not here.
  await app.page.addInitScript(() => {
    const wait = setTimeout.bind(window);
    Object.assign(window, { setTimeout: (task: () => void, time = 0) => (time > 2000 ? 0 : wait(task, time)) });
  });
  app.backend.hold(/featured-ads$/);
  await app.page.reload();
  await tabs.first().waitFor();
  expectNoFaults(app);
});

it.each([
  ['the request fails', { drop: true }],
  ['the server fails', { status: 503 }],
  ['there is nothing to show', { status: 200, body: { items: {}, categories: [] } }],
] as const)('the splash also leaves when %s', async (_, fault) => {
  const app = await openApp({ prepare: (backend) => backend.fault({ match: `GET ${featuredAds}`, ...fault }) });
  await app.page.getByRole('tab', { name: 'Home' }).waitFor();
  expectNoFaults(app);
});

it.each([
  ['no-preference', 'turned'],
  ['reduce', 'Zellora'],
] as const)('the home turns in, and only fades for whoever wants less motion: %s', async (reducedMotion, title) => {
  const app = await openApp({
    prepare: async (_, { page }) => {
      await page.emulateMedia({ reducedMotion });
      await page.addInitScript(() => {
        const look = () => {
          if (document.querySelector('[style*="rotateY"]')) document.title = 'turned';
          requestAnimationFrame(look);
        };
        look();
      });
    },
  });
  await app.home();
  expect(await app.page.title()).toBe(title);
});
