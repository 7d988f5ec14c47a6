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

/**
 * Returns an id that stays the same until the app restarts. The promise is cached, so that simultaneous calls get the
 * same id.
 */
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
