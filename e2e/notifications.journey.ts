import { expect, it } from 'vitest';
import { restartSignedIn } from './account';
import { expectNoFaults, languages, openApp } from './app';

const sofas = { keyword: 'sofa', im_cl_category: 7 };
const search = { notificationType: 'Search Results', searchValues: JSON.stringify(sofas) };
const job = { notificationType: 'Ad Detail', id: '902506', categoryId: '900000001' };

it.each(languages)('a tapped notification opens its screen in every state of the app: %o', async (look) => {
  const app = await openApp(look);
  await app.shows('HomeScreen');

  // Open app: it shows the notification itself.
  await app.onBench((bench, data) => bench.push({ notification: { title: 'Sofas', body: 'New today' }, data }), search);
  await expect.poll(() => app.onBench((bench) => bench.localNotifications.shown.length, null)).toBe(1);
  await app.shows('HomeScreen');
  await app.onBench((bench) => bench.localNotifications.shown.forEach(bench.localNotifications.press), null);
  await app.shows('SearchScreen', { searchValues: sofas });

  // App in the background: the system has shown the notification.
  await app.onBench((bench, data) => bench.push({ data }, 'tapped'), job);
  await app.shows('DetailedScreen', { id: '902506', categoryId: 900000001, zelNextCategory: '' });

  // App not running: a push message takes precedence over a local notification.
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

it('the device of a signed-in user is registered for push messages', async () => {
  const app = await openApp();
  await app.shows('HomeScreen');
  await restartSignedIn(app);
  const registered = () => app.backend.asked('/devices/register');
  await expect
    .poll(registered)
    .toMatchObject([{ status: 201, body: expect.stringContaining('"fcmToken":"browser-push-token"') }]);
  expectNoFaults(app);
});
