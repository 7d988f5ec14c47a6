import { beforeEach, expect, test, vi } from 'vitest';
import { localNotifications } from '@/platform/localNotifications.web';
import { pushMessages } from '@/platform/pushMessages.web';
import type { AlertRequest } from '@/utils/alertRequest';
import { startApp } from '../harness';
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
] as const)('%s with %j blocked offers the settings of %s', async (status, blocked, settings, registers) => {
  const { asked } = await startApp({});
  localNotifications.status = status;
  localNotifications.blocked = new Set(blocked);

  void registerDevice();
  const requests: AlertRequest[] = [];
  void registerDevice((request) => requests.push(request));
  await vi.advanceTimersByTimeAsync(0);
  expect(asked).toEqual(registers ? Array(2).fill('POST shared/devices/register') : []);

  for (const { title, action } of requests) {
    expect(title).toBe('notificationPermission');
    action?.();
  }
  expect(localNotifications.settings).toEqual(settings ? [settings] : []);
});

test('settings that do not open are told, an installation without an address is not registered', async () => {
  const { asked } = await startApp({});
  localNotifications.status = 'authorized';
  localNotifications.blocked = new Set(['rewards']);
  vi.spyOn(localNotifications, 'openSettings').mockRejectedValue(new Error('No such page'));
  vi.spyOn(pushMessages, 'token').mockResolvedValue(undefined);

  const requests: AlertRequest[] = [];
  expect(await registerDevice((request) => requests.push(request))).toBe(false);
  requests[0]?.action?.();
  await vi.advanceTimersByTimeAsync(0);
  expect(requests.map(({ title }) => title)).toEqual(['notificationPermission', 'settingError']);
  expect(asked).toEqual([]);
});
