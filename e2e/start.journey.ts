import { expect, it } from 'vitest';
import { expectNoFaults, looks, openApp } from './app';

const featuredAds = 'GET /shared/featured-ads';
const logo = 'Zellora';

it.each(looks)('a first visit waits on the splash for the ads, a second one does not: %o', async (look) => {
  const app = await openApp({ ...look, prepare: (backend) => backend.fault({ match: featuredAds, delay: 2000 }) });
  const splash = app.page.getByRole('img', { name: logo });
  const tabs = app.page.getByRole('tab');
  await splash.waitFor();
  await app.picture('splash');
  expect(await tabs.count()).toBe(0);
  await tabs.first().waitFor();
  await splash.waitFor({ state: 'detached' });

  await app.backend.mend();
  await app.backend.fault({ match: featuredAds, delay: 30_000 });
  await app.page.reload();
  await tabs.first().waitFor({ timeout: 8000 });
  expectNoFaults(app);
});

it.each([
  ['the request fails', { drop: true }],
  ['the server fails', { status: 503 }],
  ['there is nothing to show', { status: 200, body: { items: {}, categories: [] } }],
] as const)('the splash also leaves when %s', async (_, fault) => {
  const app = await openApp({ prepare: (backend) => backend.fault({ match: featuredAds, ...fault }) });
  await app.page.getByRole('tab', { name: 'Home' }).waitFor();
  expectNoFaults(app);
});
