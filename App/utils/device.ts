import { device } from '@/platform/device';

export type DeviceInfoRecord = { deviceId: string; deviceName: string; deviceModel: string };

export const getDeviceId = () => device.uniqueId();
export const getAppVersion = () => device.appVersion();
export const getAppBuildNumber = () => device.buildNumber();

export async function getDeviceInfo(): Promise<DeviceInfoRecord> {
  const [deviceId, deviceName] = await Promise.all([device.uniqueId(), device.name()]);
  return { deviceId, deviceName, deviceModel: device.model() };
}

let sessionId: Promise<string> | undefined;

/** Returns the same id until the app restarts, also for simultaneous calls. */
export function getSessionId(): Promise<string> {
  sessionId ??= device.uniqueId().then(
    (id) => `${id}-${Date.now()}`,
    (error) => {
      sessionId = undefined;
      throw error;
    },
  );
  return sessionId;
}
