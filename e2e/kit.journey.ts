import { join } from 'node:path';
import { expect, it } from 'vitest';
import { expectNoFaults, openApp } from './app';

const picture = join(import.meta.dirname, '../assets/icon.png');

it('menus, sheets, switches and pickers work with the keyboard and the mouse', async () => {
  const app = await openApp();
  const { page } = app;
  await app.gallery();

  const menuButton = page.getByRole('button', { name: 'More options' }).last();
  await menuButton.focus();
  await page.keyboard.press('Enter');
  const getFocusedText = () => page.evaluate(() => document.activeElement?.textContent);
  for (const entry of ['Edit', 'Mark as sold', 'Delete', 'Edit']) {
    await page.keyboard.press('ArrowDown');
    await expect.poll(getFocusedText).toBe(entry);
  }
  await page.keyboard.press('Escape');
  await expect.poll(() => page.getByRole('menuitem').count()).toBe(0);
  expect(await menuButton.evaluate((button) => button === document.activeElement)).toBe(true);

  await page.getByRole('button', { name: 'Choose Image' }).click();
  await page.getByRole('dialog').getByText('Cancel').click();
  await expect.poll(() => page.getByRole('dialog').count()).toBe(0);

  // Clicking the row toggles its switch, so a click on the switch itself must not toggle it twice.
  const notificationsSwitch = page.getByRole('switch', { name: 'Notifications' }).last();
  await notificationsSwitch.click({ force: true });
  expect(await notificationsSwitch.isChecked()).toBe(false);
  await app.text('Notifications').last().click();
  expect(await notificationsSwitch.isChecked()).toBe(true);

  const removeButtons = page.getByRole('button', { name: /^Remove Picture/ });
  const previousCount = await removeButtons.count();
  const chooser = page.waitForEvent('filechooser');
  await page.getByRole('button', { name: 'Picture, Cover Photo', exact: true }).click();
  await (await chooser).setFiles([picture, picture]);
  await expect.poll(() => removeButtons.count()).toBe(previousCount + 2);
  expectNoFaults(app);
});
