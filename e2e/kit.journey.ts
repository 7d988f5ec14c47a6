import { join } from 'node:path';
import { expect, it } from 'vitest';
import { expectNoFaults, openApp } from './app';

const picture = join(import.meta.dirname, '../assets/icon.png');

it('menus, sheets, switches and pickers answer to keys and clicks', async () => {
  const app = await openApp();
  const { page } = app;
  await app.gallery();

  const dots = page.getByRole('button', { name: 'More options' }).last();
  await dots.focus();
  await page.keyboard.press('Enter');
  const focus = () => page.evaluate(() => document.activeElement?.textContent);
  for (const entry of ['Edit', 'Mark as sold', 'Delete', 'Edit']) {
    await page.keyboard.press('ArrowDown');
    await expect.poll(focus).toBe(entry);
  }
  await page.keyboard.press('Escape');
  await expect.poll(() => page.getByRole('menuitem').count()).toBe(0);
  expect(await dots.evaluate((button) => button === document.activeElement)).toBe(true);

  await page.getByRole('button', { name: 'Choose Image' }).click();
  await page.getByRole('dialog').getByText('Cancel').click();
  await expect.poll(() => page.getByRole('dialog').count()).toBe(0);

  // The row does what its switch does; a click on the switch must not do it twice.
  const notify = page.getByRole('switch', { name: 'Notifications' }).last();
  await notify.click({ force: true });
  expect(await notify.isChecked()).toBe(false);
  await app.text('Notifications').last().click();
  expect(await notify.isChecked()).toBe(true);

  const remove = page.getByRole('button', { name: /^Remove Picture/ });
  const shown = await remove.count();
  const chooser = page.waitForEvent('filechooser');
  await page.getByRole('button', { name: 'Picture, Cover Photo', exact: true }).click();
  await (await chooser).setFiles([picture, picture]);
  await expect.poll(() => remove.count()).toBe(shown + 2);
  expectNoFaults(app);
});
