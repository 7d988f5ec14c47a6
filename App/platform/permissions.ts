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

export type PermissionAnswer = 'unavailable' | 'denied' | 'limited' | 'granted' | 'blocked';

export type PermissionName = 'camera' | 'faceId' | 'notifications' | 'storage';

export type Permissions = {
  /** The system asks the user only while the question is unanswered. */
  ask(name: PermissionName): Promise<PermissionAnswer>;
  /** Reads the answer without asking the user. */
  allowsNotifications(): Promise<boolean>;
};

const { ANDROID, IOS } = PERMISSIONS;

const single: Record<Exclude<PermissionName, 'notifications' | 'storage'>, Permission> = {
  camera: __iOS__ ? IOS.CAMERA : ANDROID.CAMERA,
  faceId: IOS.FACE_ID,
};

let question: Promise<PermissionAnswer> | undefined;

/** All who ask share one question: Android would answer neither of two. */
function askForNotifications() {
  const forget = () => {
    question = undefined;
  };
  question ??= requestNotifications(['alert', 'sound', 'badge'])
    .then(({ status }) => status)
    .finally(forget);
  return question;
}

export const permissions: Permissions = {
  async ask(name) {
    if (name === 'notifications') return askForNotifications();
    if (name !== 'storage') {
      // To ask for a face that is allowed already starts a scan, and may never be answered.
      const known = await check(single[name]);
      return known === 'denied' ? request(single[name]) : known;
    }
    // Android up to 12 asks for reading and writing together; reading is what counts.
    const answers = await requestMultiple([ANDROID.WRITE_EXTERNAL_STORAGE, ANDROID.READ_EXTERNAL_STORAGE]);
    return answers[ANDROID.READ_EXTERNAL_STORAGE];
  },
  allowsNotifications: async () => (await checkNotifications()).status === 'granted',
};
