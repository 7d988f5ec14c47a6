import { getApps } from '@react-native-firebase/app';
import {
  AuthorizationStatus,
  getInitialNotification,
  getMessaging,
  getToken,
  onMessage,
  onNotificationOpenedApp,
  type RemoteMessage,
  requestPermission,
} from '@react-native-firebase/messaging';
import {
  createTapDeduplicator,
  type NotificationData,
  type NotificationPermissionStatus,
  removeNonStringValues,
} from './notificationTypes';

export type PushMessage = {
  /** The notification that the system shows. Missing in messages that only contain data. */
  notification?: { title?: string; body?: string; channelId?: string };
  data?: NotificationData;
};

/** Firebase Cloud Messaging. Builds without Firebase's configuration files have no token and receive no messages. */
export type PushMessages = {
  askPermission(): Promise<NotificationPermissionStatus>;
  token(): Promise<string | undefined>;
  /** Reports messages that arrive while the app is in the foreground. Returns the unsubscribe function. */
  onMessage(listener: (message: PushMessage) => void): () => void;
  /** Reports taps on notifications that bring the app back to the foreground. Returns the unsubscribe function. */
  onOpened(listener: (message: PushMessage) => void): () => void;
  launchMessage(): Promise<PushMessage | undefined>;
};

const statuses: Record<number, NotificationPermissionStatus> = {
  [AuthorizationStatus.DENIED]: 'denied',
  [AuthorizationStatus.AUTHORIZED]: 'authorized',
  [AuthorizationStatus.PROVISIONAL]: 'provisional',
  [AuthorizationStatus.EPHEMERAL]: 'ephemeral',
};

const isConfigured = () => getApps().length > 0;
const noop = () => undefined;
const isNewTap = createTapDeduplicator();

function toPushMessage({ notification, data }: RemoteMessage): PushMessage {
  return {
    notification: notification && {
      title: notification.title,
      body: notification.body,
      channelId: notification.android?.channelId,
    },
    data: removeNonStringValues(data),
  };
}

export const pushMessages: PushMessages = {
  async askPermission() {
    if (!isConfigured()) return 'notDetermined';
    return statuses[await requestPermission(getMessaging())] ?? 'notDetermined';
  },
  token: async () => (isConfigured() ? getToken(getMessaging()) : undefined),
  onMessage: (listener) =>
    isConfigured() ? onMessage(getMessaging(), (message) => listener(toPushMessage(message))) : noop,
  onOpened: (listener) =>
    isConfigured()
      ? onNotificationOpenedApp(getMessaging(), (message) => {
          if (isNewTap(message.messageId)) listener(toPushMessage(message));
        })
      : noop,
  async launchMessage() {
    const message = isConfigured() && (await getInitialNotification(getMessaging()));
    return message && isNewTap(message.messageId) ? toPushMessage(message) : undefined;
  },
};
