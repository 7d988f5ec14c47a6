import { expect, it } from 'vitest';
import { expectNoFaults, languages, openApp } from './app';

const featuredAds = '/shared/featured-ads';

it.each(languages)('the splash screen waits for the ads at the first start only: %o', async (look) => {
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

  // Ignore long timeouts: the splash screen would also close after a few seconds without the ads.
  await app.page.addInitScript(() => {
    const originalSetTimeout = setTimeout.bind(window);
    const setShortTimeout = (task: () => void, time = 0) => (time > 2000 ? 0 : originalSetTimeout(task, time));
    Object.assign(window, { setTimeout: setShortTimeout });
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
] as const)('the splash screen also closes when %s', async (_, fault) => {
  const app = await openApp({ prepare: (backend) => backend.fault({ match: `GET ${featuredAds}`, ...fault }) });
  await app.page.getByRole('tab', { name: 'Home' }).waitFor();
  expectNoFaults(app);
});

it.each([
  ['no-preference', 'turned'],
  ['reduce', 'Zellora'],
] as const)(
  'the home screen appears with a rotation, or a fade if the user prefers reduced motion: %s',
  async (reducedMotion, title) => {
    const app = await openApp({
      prepare: async (_, { page }) => {
        await page.emulateMedia({ reducedMotion });
        await page.addInitScript(() => {
          // Remember in the title whether any frame had a rotated element.
          const checkFrame = () => {
            if (document.querySelector('[style*="rotateY"]')) document.title = 'turned';
            requestAnimationFrame(checkFrame);
          };
          checkFrame();
        });
      },
    });
    await app.home();
    expect(await app.page.title()).toBe(title);
  },
);
