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
import { makeTapFilter, type NotificationData, type NotificationStatus, textsOf } from './notificationTypes';

export type PushMessage = {
  /** The part that the system shows; a message may come without it. */
  notification?: { title?: string; body?: string; channelId?: string };
  data?: NotificationData;
};

/** Firebase Cloud Messaging; a build without Firebase's files has no token and gets no message. */
export type PushMessages = {
  askPermission(): Promise<NotificationStatus>;
  /** The address of this installation for the back end. */
  token(): Promise<string | undefined>;
  /** Messages that arrive while the app is in front; returns the stop function, as `onOpened` does. */
  onMessage(listener: (message: PushMessage) => void): () => void;
  /** Taps on the system's notifications while the app ran in the background. */
  onOpened(listener: (message: PushMessage) => void): () => void;
  /** The message whose notification started the app. */
  launchMessage(): Promise<PushMessage | undefined>;
};

const statuses: Record<number, NotificationStatus> = {
  [AuthorizationStatus.DENIED]: 'denied',
  [AuthorizationStatus.AUTHORIZED]: 'authorized',
  [AuthorizationStatus.PROVISIONAL]: 'provisional',
  [AuthorizationStatus.EPHEMERAL]: 'ephemeral',
};

const configured = () => getApps().length > 0;
const nothing = () => undefined;
const isNewTap = makeTapFilter();

function received({ notification, data }: RemoteMessage): PushMessage {
  return {
    notification: notification && {
      title: notification.title,
      body: notification.body,
      channelId: notification.android?.channelId,
    },
    data: textsOf(data),
  };
}

export const pushMessages: PushMessages = {
  async askPermission() {
    if (!configured()) return 'notDetermined';
    return statuses[await requestPermission(getMessaging())] ?? 'notDetermined';
  },
  token: async () => (configured() ? getToken(getMessaging()) : undefined),
  onMessage: (listener) =>
    configured() ? onMessage(getMessaging(), (message) => listener(received(message))) : nothing,
  onOpened: (listener) =>
    configured()
      ? onNotificationOpenedApp(getMessaging(), (message) => {
          if (isNewTap(message.messageId)) listener(received(message));
        })
      : nothing,
  async launchMessage() {
    const message = configured() && (await getInitialNotification(getMessaging()));
    return message && isNewTap(message.messageId) ? received(message) : undefined;
  },
};
