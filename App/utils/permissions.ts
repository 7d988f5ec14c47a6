import { device } from '@/platform/device';
import { type PermissionName, type PermissionStatus, permissions } from '@/platform/permissions';
import { type AlertTextKey, createOpenSettingsAlert, type ShowAlert } from './alertRequest';

/** Returns undefined if the request itself fails. The exported functions then call none of their callbacks. */
async function requestPermission(name: PermissionName): Promise<PermissionStatus | undefined> {
  try {
    return await permissions.ask(name);
  } catch (error) {
    console.warn(`Asking for the permission "${name}" failed`, error);
  }
}

async function requestMediaPermission(
  name: PermissionName,
  titles: { unavailable: AlertTextKey; blocked: AlertTextKey },
  onGranted: () => void,
  onDenied: () => void,
  onAlert: ShowAlert,
) {
  const state = await requestPermission(name);
  if (state === 'granted') onGranted();
  if (state === 'denied' || state === 'blocked') onDenied();
  if (state === 'blocked') onAlert(createOpenSettingsAlert(titles.blocked, onAlert));
  if (state === 'unavailable') onAlert({ title: titles.unavailable });
}

export function cameraPermission(onGranted: () => void, onDenied: () => void, onAlert: ShowAlert) {
  const titles = { unavailable: 'cameraNotAvailable', blocked: 'cameraPermission' } as const;
  return requestMediaPermission('camera', titles, onGranted, onDenied, onAlert);
}

/** Requests the permission to read the photo library on Android. */
export async function externalStoragePermission(onGranted: () => void, onDenied: () => void, onAlert: ShowAlert) {
  // From Android 13 on, the system's picker needs no permission.
  if (Number.parseInt(device.systemVersion(), 10) >= 13) return onGranted();
  const titles = { unavailable: 'storageNotAvailable', blocked: 'externalStoragePermission' } as const;
  return requestMediaPermission('storage', titles, onGranted, onDenied, onAlert);
}

/**
 * Asks for the permission to use Face ID. If the phone has no Face ID, also calls `onAllowed`, because another
 * biometric method is used.
 */
export async function faceIdPermissionIOS(onAllowed: () => void | Promise<void>, onAlert: ShowAlert) {
  const state = await requestPermission('faceId');
  if (state === 'granted' || state === 'unavailable') await onAllowed();
  if (state === 'blocked') onAlert(createOpenSettingsAlert('facePermission', onAlert));
}
