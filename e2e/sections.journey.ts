import { expect, it } from 'vitest';
import { type App, expectNoFaults, languages, openApp } from './app';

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
  const middle = async (title: string) => {
    const button = app.page.getByRole('button', { name: title }).filter({ visible: true });
    const { y, height } = (await button.boundingBox()) ?? { y: 0, height: 0 };
    return y + height / 2;
  };
  const [from, to] = [await middle(section), await middle(onto)];
  const finger = await app.page.context().newCDPSession(app.page);
  const touch = (type: 'touchStart' | 'touchMove' | 'touchEnd', ...places: number[]) =>
    finger.send('Input.dispatchTouchEvent', { type, touchPoints: places.map((y) => ({ x: 195, y })) });
  await touch('touchStart', from);
  await app.page.waitForTimeout(400);
  for (let step = 1; step <= 20; step++) {
    await touch('touchMove', from + ((to - from) * step) / 20);
    await app.page.waitForTimeout(16);
  }
  await app.picture('sections-dragging');
  await touch('touchEnd');
  await app.page.waitForTimeout(500);
}

it.each(languages)('sections are dragged, hidden and added, and stay so: %o', async (look) => {
  const w = words[look.language];
  const app = await openApp(look);
  await expect.poll(() => rows(app)).toHaveLength(9);
  const [vehicles, ...others] = await rows(app);
  expect(vehicles).toBe(w.vehicles);

  await press(app, w.edit);
  await app.sees(new RegExp(`${w.items}$`));
  await app.onBench((bench) => bench.still(), null);
  await drag(app, `${w.moveUp}: ${w.items}`, `${w.moveUp}: ${w.vehicles}`);
  await press(app, `${w.remove}: ${w.vehicles}`);
  await app.picture('sections');
  await press(app, w.done);
  const chosen = [w.items, ...others.filter((title) => title !== w.items)];
  await expect.poll(() => rows(app)).toEqual(chosen);

  // The store writes a moment later.
  await app.page.waitForTimeout(200);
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
