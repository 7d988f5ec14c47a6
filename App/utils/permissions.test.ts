import { beforeEach, expect, test, vi } from 'vitest';
import { device } from '@/platform/device.web';
import { links } from '@/platform/links.web';
import { permissions } from '@/platform/permissions.web';
import type { AlertRequest } from './alertRequest';
import { cameraPermission, externalStoragePermission, faceIdPermissionIOS } from './permissions';

let heard: string[];
let last: AlertRequest | undefined;
const granted = () => void heard.push('granted');
const denied = () => void heard.push('denied');
const onAlert = (request: AlertRequest) => {
  last = request;
  heard.push(request.title);
};

beforeEach(() => {
  heard = [];
  vi.restoreAllMocks();
  vi.spyOn(console, 'warn').mockImplementation(() => undefined);
});

test.each([
  ['granted', ['granted'], ['granted'], ['granted']],
  ['denied', ['denied'], ['denied'], []],
  ['blocked', ['denied', 'cameraPermission'], ['denied', 'externalStoragePermission'], ['facePermission']],
  ['limited', [], [], []],
  ['unavailable', ['cameraNotAvailable'], ['storageNotAvailable'], ['granted']],
] as const)('an answer "%s" reaches the right callbacks in order', async (answer, camera, storage, faceId) => {
  vi.spyOn(device, 'systemVersion').mockReturnValue('12');
  vi.spyOn(permissions, 'ask').mockResolvedValue(answer);
  await cameraPermission(granted, denied, onAlert);
  expect(heard.splice(0)).toEqual(camera);
  await externalStoragePermission(granted, denied, onAlert);
  expect(heard.splice(0)).toEqual(storage);
  await faceIdPermissionIOS(granted, onAlert);
  expect(heard).toEqual(faceId);
});

test.each([
  ['12', ['storage']],
  ['8.1.0', ['storage']],
  ['13', []],
  ['15', []],
])('before it opens the pictures, Android %s asks for %j', async (version, names) => {
  vi.spyOn(device, 'systemVersion').mockReturnValue(version);
  permissions.asked.length = 0;
  await externalStoragePermission(granted, denied, onAlert);
  expect(permissions.asked).toEqual(names);
  expect(heard).toEqual(['granted']);
});

test('a failure while asking calls nobody', async () => {
  vi.spyOn(permissions, 'ask').mockRejectedValue(new Error('No activity'));
  await cameraPermission(granted, denied, onAlert);
  expect(heard).toEqual([]);
});

test('a blocked permission offers the settings and says when they do not open', async () => {
  vi.spyOn(permissions, 'ask').mockResolvedValue('blocked');
  await cameraPermission(granted, denied, onAlert);
  expect(last).toMatchObject({ rightBtnText: 'settings', cancelBtn: 'cancel', swapColors: true });
  last?.action?.();
  expect(links.opened).toEqual(['app-settings:']);

  vi.spyOn(links, 'openSettings').mockRejectedValue(new Error('No settings'));
  await cameraPermission(granted, denied, onAlert);
  last?.action?.();
  await vi.waitFor(() => expect(last).toEqual({ title: 'settingError' }));
});
