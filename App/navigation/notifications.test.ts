import { AppState, type AppStateStatus } from 'react-native';
import { beforeEach, expect, test, vi } from 'vitest';
import { crashReports } from '@/platform/crashReports.web';
import { localNotifications } from '@/platform/localNotifications.web';
import { permissions } from '@/platform/permissions.web';
import { pushMessages } from '@/platform/pushMessages.web';
import { ConfigNotification, FirebasePushNotificationListener, notificationPermission } from './notifications';

const phone = vi.hoisted(() => ({ __iOS__: false }));
vi.mock('@/platform/flags', () => phone);

const fallback = 'fcm_fallback_notification_channel';

beforeEach(() => {
  vi.restoreAllMocks();
  phone.__iOS__ = false;
  vi.spyOn(console, 'warn').mockReturnValue();
  localNotifications.groups.clear();
  localNotifications.channels.clear();
  localNotifications.channels.set(fallback, { id: fallback, name: '', groupId: '', lightColor: '' });
  localNotifications.shown = [];
});

test('the channels are created when the user allows notifications, now or later in the settings', async () => {
  let change: (state: AppStateStatus) => unknown = () => undefined;
  const remove = vi.fn();
  vi.spyOn(AppState, 'addEventListener').mockImplementation((_, listener) => {
    change = listener;
    return { remove };
  });
  permissions.answers.notifications = 'denied';
  await ConfigNotification();
  await change('active');
  expect([...localNotifications.channels.keys()]).toEqual([fallback]);

  permissions.answers.notifications = 'granted';
  await change('background');
  expect(remove).not.toHaveBeenCalled();
  await change('active');
  expect(remove).toHaveBeenCalledOnce();
  const made = [...localNotifications.channels.values()].map(({ id, groupId }) => [id, groupId]);
  expect(made).toEqual([
    ['ZelCampaign', 'general'],
    ['RewardsOffer', 'rewards'],
  ]);
  expect([...localNotifications.groups.keys()]).toEqual(['general', 'rewards']);

  localNotifications.channels.clear();
  await ConfigNotification();
  expect(localNotifications.channels.size).toBe(2);
});

test('a push message is shown while the app is open, unless it is empty', async () => {
  const stop = FirebasePushNotificationListener();
  const data = { notificationType: 'My Ads', campaign: '7' };
  pushMessages.deliver({ notification: { title: 'Sold?', body: 'Tell us', channelId: 'RewardsOffer' }, data });
  pushMessages.deliver({ notification: { body: 'No title', channelId: 'Unknown' } });
  pushMessages.deliver({ notification: { title: '' }, data });
  pushMessages.deliver({ data });
  expect(localNotifications.shown).toMatchObject([
    { title: 'Sold?', body: 'Tell us', data, channelId: 'RewardsOffer', color: '#00426D', smallIcon: 'ic_stat_name' },
    { title: '', body: 'No title', data: {}, channelId: 'ZelCampaign' },
  ]);

  const failure = new Error('Too many notifications');
  vi.spyOn(localNotifications, 'show').mockRejectedValueOnce(failure);
  const record = vi.spyOn(crashReports, 'record').mockReturnValue();
  pushMessages.deliver({ notification: { title: 'Lost' } });
  await vi.waitFor(() => expect(record).toHaveBeenCalledWith(failure));

  stop();
  pushMessages.deliver({ notification: { title: 'Too late' } });
  expect(localNotifications.shown).toHaveLength(2);
});

test.each([
  ['authorized', true, true],
  ['provisional', true, true],
  ['ephemeral', false, false],
  ['denied', false, false],
  ['notDetermined', false, true],
] as const)('the iOS permission state "%s"', async (status, isAllowed, isGrantedInTheEnd) => {
  phone.__iOS__ = true;
  pushMessages.status = status;
  permissions.answers.notifications = 'granted';
  const onGranted = vi.fn();
  expect(await notificationPermission(onGranted)).toBe(isAllowed);
  await Promise.resolve();
  expect(onGranted).toHaveBeenCalledTimes(isGrantedInTheEnd ? 1 : 0);
});
