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

/** Returns the titles of the home screen's rows, without the first row (featured ads). */
async function getRowTitles(app: App) {
  const titles = await app.page.getByRole('heading').filter({ visible: true }).allInnerTexts();
  return titles.slice(2).map((title) => title.replace('\u200f', ''));
}

/** Drags a section up by its handle, until it takes the place of another one. */
async function drag(app: App, section: string, target: string) {
  const getPosition = async (title: string) => {
    const handle = app.page.getByRole('button', { name: title }).filter({ visible: true });
    const { y, height } = (await handle.boundingBox())!;
    return { height, middle: Math.round(y + height / 2) };
  };
  const start = await getPosition(section);
  const end = await getPosition(target);
  const devTools = await app.page.context().newCDPSession(app.page);
  const moveFinger = (type: 'touchStart' | 'touchMove', y: number) =>
    devTools.send('Input.dispatchTouchEvent', { type, touchPoints: [{ x: 195, y }] });

  await moveFinger('touchStart', start.middle);
  // The app enlarges the section when it can be moved.
  await expect.poll(async () => (await getPosition(section)).height).toBeGreaterThan(start.height);
  for (let step = 1; step <= 20; step++) {
    await moveFinger('touchMove', start.middle + ((end.middle - start.middle) * step) / 20);
    await frames(app.page, 1);
  }
  // The other section moves down to make room.
  await expect.poll(async () => (await getPosition(target)).middle).toBeGreaterThan(end.middle);
  await app.picture('sections-dragging');
  await devTools.send('Input.dispatchTouchEvent', { type: 'touchEnd', touchPoints: [] });
  await expect.poll(() => getPosition(section)).toEqual({ height: start.height, middle: end.middle });
}

it.each(languages)(
  'the sections of the home screen can be reordered, removed and added, and are stored: %o',
  async (look) => {
    const texts = words[look.language];
    const app = await openApp(look);
    await expect.poll(() => getRowTitles(app)).toHaveLength(9);
    const [vehicles, ...others] = await getRowTitles(app);
    expect(vehicles).toBe(texts.vehicles);

    await press(app, texts.edit);
    await app.sees(new RegExp(`${texts.items}$`));
    await app.still();
    await drag(app, `${texts.moveUp}: ${texts.items}`, `${texts.moveUp}: ${texts.vehicles}`);
    await press(app, `${texts.remove}: ${texts.vehicles}`);
    await app.picture('sections');
    await press(app, texts.done);
    const expectedOrder = [texts.items, ...others.filter((title) => title !== texts.items)];
    await expect.poll(() => getRowTitles(app)).toEqual(expectedOrder);

    const stored = () => app.page.evaluate(() => localStorage.getItem('zellora:data:primary:homeSectionItems'));
    await expect.poll(stored).toContain('"isActive":false');
    await app.page.reload();
    await expect.poll(() => getRowTitles(app)).toEqual(expectedOrder);
    for (const [closeButton, expectedTitles] of [
      [texts.back, expectedOrder],
      [texts.done, [...expectedOrder, texts.vehicles]],
    ] as const) {
      await press(app, texts.edit);
      await press(app, `${texts.add}: ${texts.vehicles}`);
      await press(app, closeButton);
      await expect.poll(() => getRowTitles(app)).toEqual(expectedTitles);
    }
    expectNoFaults(app);
  },
);
