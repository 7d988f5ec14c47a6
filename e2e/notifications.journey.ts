import { expect, it } from 'vitest';
import { restartSignedIn } from './account';
import { expectNoFaults, languages, openApp } from './app';

const sofas = { keyword: 'sofa', im_cl_category: 7 };
const search = { notificationType: 'Search Results', searchValues: JSON.stringify(sofas) };
const job = { notificationType: 'Ad Detail', id: '902506', categoryId: '900000001' };

it.each(languages)('a notification opens its screen, whenever it is tapped: %o', async (look) => {
  const app = await openApp(look);
  await app.shows('HomeScreen');

  // In front: the app shows the message itself.
  await app.onBench((bench, data) => bench.push({ notification: { title: 'Sofas', body: 'New today' }, data }), search);
  await expect.poll(() => app.onBench((bench) => bench.localNotifications.shown.length, null)).toBe(1);
  await app.shows('HomeScreen');
  await app.onBench((bench) => bench.localNotifications.shown.forEach(bench.localNotifications.press), null);
  await app.shows('SearchScreen', { searchValues: sofas });

  // In the background, where the system has shown it.
  await app.onBench((bench, data) => bench.push({ data }, 'tapped'), job);
  await app.shows('DetailedScreen', { id: '902506', categoryId: 900000001, zelNextCategory: '' });

  // Not running: a message of the back end decides over one of the app's own.
  await app.onBench((bench, data) => bench.localNotifications.startWith(data), search);
  await app.page.reload();
  await app.shows('SearchScreen', { searchValues: sofas });
  await app.onBench((bench, data) => bench.localNotifications.startWith(data), search);
  await app.onBench((bench, data) => bench.push({ data }, 'atNextStart'), job);
  await app.page.reload();
  await app.shows('DetailedScreen', { id: '902506' });
  await app.goBack();
  await app.shows('HomeScreen');
  expectNoFaults(app);
});

it('the back end learns where to reach someone who is signed in', async () => {
  const app = await openApp();
  await app.shows('HomeScreen');
  await restartSignedIn(app);
  const registered = () => app.backend.asked('/devices/register');
  await expect
    .poll(registered)
    .toMatchObject([{ status: 201, body: expect.stringContaining('"fcmToken":"browser-push-token"') }]);
  expectNoFaults(app);
});
