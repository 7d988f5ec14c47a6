import { beforeEach, expect, test, vi } from 'vitest';
import { localNotifications } from '@/platform/localNotifications.web';
import { pushMessages } from '@/platform/pushMessages.web';
import type { AlertRequest } from '@/utils/alertRequest';
import { startTestApp } from '../testHarness';
import { registerDevice } from './registerDevice';

const channels = ['RewardsOffer', 'ZelCampaign'];

beforeEach(() => {
  vi.restoreAllMocks();
  localNotifications.settings = [];
  localNotifications.groups.set('rewards', { id: 'rewards', name: 'Rewards' });
  for (const id of channels) localNotifications.channels.set(id, { id, name: '', groupId: 'rewards', lightColor: '' });
});

test.each([
  ['authorized', [], undefined, true],
  ['provisional', ['ZelCampaign'], undefined, true],
  ['authorized', ['RewardsOffer'], 'RewardsOffer', true],
  ['authorized', ['RewardsOffer', 'rewards'], 'app', true],
  ['denied', ['RewardsOffer'], 'app', false],
] as const)(
  'with permission "%s" and %j blocked, offers to open the settings of %s',
  async (status, blocked, openedSettings, isRegistered) => {
    const { sentRequests } = await startTestApp({});
    localNotifications.status = status;
    localNotifications.blocked = new Set(blocked);

    void registerDevice();
    const alerts: AlertRequest[] = [];
    void registerDevice((request) => alerts.push(request));
    await vi.advanceTimersByTimeAsync(0);
    expect(sentRequests).toEqual(isRegistered ? Array(2).fill('POST shared/devices/register') : []);

    for (const { title, action } of alerts) {
      expect(title).toBe('notificationPermission');
      action?.();
    }
    expect(localNotifications.settings).toEqual(openedSettings ? [openedSettings] : []);
  },
);

test("shows an error if the settings don't open, and doesn't register a device without a push token", async () => {
  const { sentRequests } = await startTestApp({});
  localNotifications.status = 'authorized';
  localNotifications.blocked = new Set(['rewards']);
  vi.spyOn(localNotifications, 'openSettings').mockRejectedValue(new Error('No such page'));
  vi.spyOn(pushMessages, 'token').mockResolvedValue(undefined);

  const alerts: AlertRequest[] = [];
  expect(await registerDevice((request) => alerts.push(request))).toBe(false);
  alerts[0]?.action?.();
  await vi.advanceTimersByTimeAsync(0);
  expect(alerts.map(({ title }) => title)).toEqual(['notificationPermission', 'settingError']);
  expect(sentRequests).toEqual([]);
});
