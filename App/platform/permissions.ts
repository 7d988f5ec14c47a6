import {
  check,
  checkNotifications,
  PERMISSIONS,
  type Permission,
  request,
  requestMultiple,
  requestNotifications,
} from 'react-native-permissions';
import { __iOS__ } from './flags';

export type PermissionStatus = 'unavailable' | 'denied' | 'limited' | 'granted' | 'blocked';

export type PermissionName = 'camera' | 'faceId' | 'notifications' | 'storage';

export type Permissions = {
  /** The system only prompts the user if they haven't decided yet. */
  ask(name: PermissionName): Promise<PermissionStatus>;
  allowsNotifications(): Promise<boolean>;
};

const { ANDROID, IOS } = PERMISSIONS;

const singlePermissions: Record<Exclude<PermissionName, 'notifications' | 'storage'>, Permission> = {
  camera: __iOS__ ? IOS.CAMERA : ANDROID.CAMERA,
  faceId: IOS.FACE_ID,
};

let pendingRequest: Promise<PermissionStatus> | undefined;

/** Concurrent calls share one request, because on Android, simultaneous requests would never resolve. */
function askForNotifications() {
  const clearPendingRequest = () => {
    pendingRequest = undefined;
  };
  pendingRequest ??= requestNotifications(['alert', 'sound', 'badge'])
    .then(({ status }) => status)
    .finally(clearPendingRequest);
  return pendingRequest;
}

export const permissions: Permissions = {
  async ask(name) {
    if (name === 'notifications') return askForNotifications();
    if (name !== 'storage') {
      // Requesting Face ID again after it was granted would start a face scan, and might never resolve.
      const status = await check(singlePermissions[name]);
      return status === 'denied' ? request(singlePermissions[name]) : status;
    }
    // Also requests the write permission, because the camera needs it up to Android 9. Picking pictures only needs the
    // read permission.
    const answers = await requestMultiple([ANDROID.WRITE_EXTERNAL_STORAGE, ANDROID.READ_EXTERNAL_STORAGE]);
    return answers[ANDROID.READ_EXTERNAL_STORAGE];
  },
  allowsNotifications: async () => (await checkNotifications()).status === 'granted',
};
