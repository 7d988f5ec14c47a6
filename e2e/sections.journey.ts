import { expect, it } from 'vitest';
import { type App, expectNoFaults, frames, languages, openApp } from './app';

const words = {
  en: {
    edit: 'Edit',
    moveUp: 'Move up',
    done: 'Done',
    back: 'Back',
    remove: 'Remove',
    add: 'Add',
    vehicles: 'Vehicles',
    items: 'Items',
  },
  ar: {
    edit: 'تعديل',
    moveUp: 'نقل إلى أعلى',
    done: 'تم',
    back: 'رجوع',
    remove: 'إزالة',
    add: 'إضافة',
    vehicles: 'مركبات',
    items: 'سلع',
  },
};

const press = (app: App, name: string) => app.page.getByRole('button', { name }).filter({ visible: true }).click();

/** The titles of the home's rows, from the second on: the first one is the featured ads. */
async function rows(app: App) {
  const titles = await app.page.getByRole('heading').filter({ visible: true }).allInnerTexts();
  return titles.slice(2).map((title) => title.replace('\u200f', ''));
}

/** Holds a finger on a section until it comes loose, and lets go of it over another one. */
async function drag(app: App, section: string, onto: string) {
  const place = async (title: string) => {
    const button = app.page.getByRole('button', { name: title }).filter({ visible: true });
    const { y, height } = (await button.boundingBox())!;
    return { height, middle: Math.round(y + height / 2) };
  };
  const [{ middle: from, height }, { middle: to }] = [await place(section), await place(onto)];
  const finger = await app.page.context().newCDPSession(app.page);
  const touch = (type: 'touchStart' | 'touchMove' | 'touchEnd', ...places: number[]) =>
    finger.send('Input.dispatchTouchEvent', { type, touchPoints: places.map((y) => ({ x: 195, y })) });
  await touch('touchStart', from);
  await expect.poll(async () => (await place(section)).height).toBeGreaterThan(height);
  for (let step = 1; step <= 20; step++) {
    await touch('touchMove', from + ((to - from) * step) / 20);
    await frames(app.page, 1);
  }
  await expect.poll(async () => (await place(onto)).middle).toBeGreaterThan(to);
  await app.picture('sections-dragging');
  await touch('touchEnd');
  await expect.poll(() => place(section)).toEqual({ height, middle: to });
}

it.each(languages)('sections are dragged, hidden and added, and stay so: %o', async (look) => {
  const w = words[look.language];
  const app = await openApp(look);
  await expect.poll(() => rows(app)).toHaveLength(9);
  const [vehicles, ...others] = await rows(app);
  expect(vehicles).toBe(w.vehicles);

  await press(app, w.edit);
  await app.sees(new RegExp(`${w.items}$`));
  await app.still();
  await drag(app, `${w.moveUp}: ${w.items}`, `${w.moveUp}: ${w.vehicles}`);
  await press(app, `${w.remove}: ${w.vehicles}`);
  await app.picture('sections');
  await press(app, w.done);
  const chosen = [w.items, ...others.filter((title) => title !== w.items)];
  await expect.poll(() => rows(app)).toEqual(chosen);

  const stored = () => app.page.evaluate(() => localStorage.getItem('zellora:data:primary:homeSectionItems'));
  await expect.poll(stored).toContain('"isActive":false');
  await app.page.reload();
  await expect.poll(() => rows(app)).toEqual(chosen);
  for (const [end, left] of [
    [w.back, chosen],
    [w.done, [...chosen, w.vehicles]],
  ] as const) {
    await press(app, w.edit);
    await press(app, `${w.add}: ${w.vehicles}`);
    await press(app, end);
    await expect.poll(() => rows(app)).toEqual(left);
  }
  expectNoFaults(app);
});
