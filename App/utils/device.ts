import { device } from '@/platform/device';

/** Sent with the push token when the device registers. */
export type DeviceInfoRecord = { deviceId: string; deviceName: string; deviceModel: string };

export const getDeviceId = () => device.uniqueId();
export const getAppVersion = () => device.appVersion();
export const getAppBuildNumber = () => device.buildNumber();

export async function getDeviceInfo(): Promise<DeviceInfoRecord> {
  const [deviceId, deviceName] = await Promise.all([device.uniqueId(), device.name()]);
  return { deviceId, deviceName, deviceModel: device.model() };
}

let session: Promise<string> | undefined;

/** One id for the whole run, for callers at the same moment too. */
export function getSessionId(): Promise<string> {
  session ??= device.uniqueId().then(
    (id) => `${id}-${Date.now()}`,
    (error) => {
      session = undefined;
      throw error;
    },
  );
  return session;
}
