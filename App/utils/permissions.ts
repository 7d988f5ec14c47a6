import { device } from '@/platform/device';
import { type PermissionAnswer, type PermissionName, permissions } from '@/platform/permissions';
import { type AlertKey, type OnAlert, settingsOffer } from './alertRequest';

/** When the question itself fails, nothing is granted and the user is told nothing. */
async function ask(name: PermissionName): Promise<PermissionAnswer | undefined> {
  try {
    return await permissions.ask(name);
  } catch (error) {
    console.warn(`Asking for the permission "${name}" failed`, error);
  }
}

async function askForPictures(
  name: PermissionName,
  titles: { unavailable: AlertKey; blocked: AlertKey },
  onGranted: () => void,
  onDenied: () => void,
  onAlert: OnAlert,
) {
  const answer = await ask(name);
  if (answer === 'granted') onGranted();
  if (answer === 'denied' || answer === 'blocked') onDenied();
  if (answer === 'blocked') onAlert(settingsOffer(titles.blocked, onAlert));
  if (answer === 'unavailable') onAlert({ title: titles.unavailable });
}

export function cameraPermission(onGranted: () => void, onDenied: () => void, onAlert: OnAlert) {
  const titles = { unavailable: 'cameraNotAvailable', blocked: 'cameraPermission' } as const;
  return askForPictures('camera', titles, onGranted, onDenied, onAlert);
}

/** Android's photo library. Nobody needs to ask for what the user picks himself. */
export async function externalStoragePermission(onGranted: () => void, onDenied: () => void, onAlert: OnAlert) {
  // From Android 13 on the system's own picker hands over what the user takes, and nothing else.
  if (Number.parseInt(device.systemVersion(), 10) >= 13) return onGranted();
  const titles = { unavailable: 'storageNotAvailable', blocked: 'externalStoragePermission' } as const;
  return askForPictures('storage', titles, onGranted, onDenied, onAlert);
}

/** A device without Face ID signs in by its other biometry. */
export async function faceIdPermissionIOS(onAllowed: () => void | Promise<void>, onAlert: OnAlert) {
  const answer = await ask('faceId');
  if (answer === 'granted' || answer === 'unavailable') await onAllowed();
  if (answer === 'blocked') onAlert(settingsOffer('facePermission', onAlert));
}
