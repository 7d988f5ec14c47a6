import { beforeEach, expect, test, vi } from 'vitest';
import { device } from '@/platform/device.web';
import { links } from '@/platform/links.web';
import { permissions } from '@/platform/permissions.web';
import type { AlertRequest } from './alertRequest';
import { cameraPermission, externalStoragePermission, faceIdPermissionIOS } from './permissions';

let calls: string[];
let lastAlert: AlertRequest | undefined;
const granted = () => void calls.push('granted');
const denied = () => void calls.push('denied');
const onAlert = (request: AlertRequest) => {
  lastAlert = request;
  calls.push(request.title);
};

beforeEach(() => {
  calls = [];
  vi.restoreAllMocks();
  vi.spyOn(console, 'warn').mockImplementation(() => undefined);
});

test.each([
  ['granted', ['granted'], ['granted'], ['granted']],
  ['denied', ['denied'], ['denied'], []],
  ['blocked', ['denied', 'cameraPermission'], ['denied', 'externalStoragePermission'], ['facePermission']],
  ['limited', [], [], []],
  ['unavailable', ['cameraNotAvailable'], ['storageNotAvailable'], ['granted']],
] as const)('the permission state "%s" calls the right callbacks', async (answer, camera, storage, faceId) => {
  vi.spyOn(device, 'systemVersion').mockReturnValue('12');
  vi.spyOn(permissions, 'ask').mockResolvedValue(answer);
  await cameraPermission(granted, denied, onAlert);
  expect(calls.splice(0)).toEqual(camera);
  await externalStoragePermission(granted, denied, onAlert);
  expect(calls.splice(0)).toEqual(storage);
  await faceIdPermissionIOS(granted, onAlert);
  expect(calls).toEqual(faceId);
});

test.each([
  ['12', ['storage']],
  ['8.1.0', ['storage']],
  ['13', []],
  ['15', []],
])('Android %s needs the permissions %j for the photo library', async (version, names) => {
  vi.spyOn(device, 'systemVersion').mockReturnValue(version);
  permissions.asked.length = 0;
  await externalStoragePermission(granted, denied, onAlert);
  expect(permissions.asked).toEqual(names);
  expect(calls).toEqual(['granted']);
});

test('no callback runs if the request fails', async () => {
  vi.spyOn(permissions, 'ask').mockRejectedValue(new Error('No activity'));
  await cameraPermission(granted, denied, onAlert);
  expect(calls).toEqual([]);
});

test('a blocked permission offers the settings, and reports if they do not open', async () => {
  vi.spyOn(permissions, 'ask').mockResolvedValue('blocked');
  await cameraPermission(granted, denied, onAlert);
  expect(lastAlert).toMatchObject({ rightBtnText: 'settings', cancelBtn: 'cancel', swapColors: true });
  lastAlert?.action?.();
  expect(links.opened).toEqual(['app-settings:']);

  vi.spyOn(links, 'openSettings').mockRejectedValue(new Error('No settings'));
  await cameraPermission(granted, denied, onAlert);
  lastAlert?.action?.();
  await vi.waitFor(() => expect(lastAlert).toEqual({ title: 'settingError' }));
});
