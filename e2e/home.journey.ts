import { it } from 'vitest';
import { expectNoFaults, looks, openApp } from './app';

it.each(looks)('look %o', async (look) => {
  const app = await openApp(look);
  await app.page.getByRole('tab').first().waitFor();
  await app.page.waitForTimeout(3000);
  await app.picture('home');
  await app.page.mouse.move(200, 500);
  await app.page.mouse.wheel(0, 1200);
  await app.page.waitForTimeout(800);
  await app.picture('home-middle');
  await app.page.mouse.wheel(0, 9000);
  await app.page.waitForTimeout(800);
  await app.picture('home-end');
  expectNoFaults(app);
});
