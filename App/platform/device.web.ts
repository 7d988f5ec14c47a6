import { version } from '../../package.json';
import type { DeviceDetails } from './device';

const DEVICE_ID_KEY = 'zellora:device';

export const device: DeviceDetails = {
  async uniqueId() {
    const id = localStorage.getItem(DEVICE_ID_KEY) ?? `browser-${Math.random().toString(36).slice(2)}`;
    localStorage.setItem(DEVICE_ID_KEY, id);
    return id;
  },
  name: async () => 'Browser',
  model: () => 'Browser',
  isEmulator: async () => false,
  systemVersion: () => '15',
  appVersion: () => version,
  buildNumber: () => '1',
  navigationBarHeight: () => 0,
};
