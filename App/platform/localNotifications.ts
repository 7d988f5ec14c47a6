import notifications, {
  AndroidImportance,
  AndroidStyle,
  AuthorizationStatus,
  type Event,
  EventType,
} from 'react-native-notify-kit';
import { __ANDROID__ } from './flags';
import { makeTapFilter, type NotificationData, type NotificationStatus, textsOf } from './notificationTypes';
import { permissions } from './permissions';

export type ChannelGroup = { id: string; name: string };
export type Channel = { id: string; name: string; groupId: string; lightColor: string };

export type LocalNotification = {
  title: string;
  body: string;
  data: NotificationData;
  channelId: string;
  color: string;
  /** Name of the drawable resource. */
  smallIcon: string;
};

/** Notifications that the app shows itself. Channels and their groups exist on Android alone. */
export type LocalNotifications = {
  askPermission(): Promise<NotificationStatus>;
  createGroup(group: ChannelGroup): Promise<void>;
  createChannel(channel: Channel): Promise<void>;
  deleteChannel(id: string): Promise<void>;
  /** False for a channel or group that does not exist. */
  isChannelBlocked(id: string): Promise<boolean>;
  isGroupBlocked(id: string): Promise<boolean>;
  /** Shown at once, with high importance and the whole body; a press opens the app. */
  show(notification: LocalNotification): Promise<void>;
  /** Hands over the data of a notification pressed while the app runs; returns the stop function. */
  onPress(listener: (data: NotificationData) => void): () => void;
  /** The data of the notification that started the app. */
  launchData(): Promise<NotificationData | undefined>;
  /** The app's notification settings, or those of one channel (Android). */
  openSettings(channelId?: string): Promise<void>;
};

const statuses: Record<AuthorizationStatus, NotificationStatus> = {
  [AuthorizationStatus.NOT_DETERMINED]: 'notDetermined',
  [AuthorizationStatus.DENIED]: 'denied',
  [AuthorizationStatus.AUTHORIZED]: 'authorized',
  [AuthorizationStatus.PROVISIONAL]: 'provisional',
};

const importance = AndroidImportance.HIGH;
const isNewTap = makeTapFilter();

// Firebase reports the taps on pushed messages; an iPhone would otherwise report them here as well, or here alone.
notifications.setNotificationConfig({ ios: { handleRemoteNotifications: false } }).catch(console.warn);

export const localNotifications: LocalNotifications = {
  async askPermission() {
    if (__ANDROID__) return (await permissions.ask('notifications')) === 'granted' ? 'authorized' : 'denied';
    return statuses[(await notifications.requestPermission()).authorizationStatus];
  },
  async createGroup(group) {
    await notifications.createChannelGroup(group);
  },
  async createChannel({ lightColor, ...channel }) {
    await notifications.createChannel({ ...channel, importance, lights: true, lightColor });
  },
  deleteChannel: (id) => notifications.deleteChannel(id),
  isChannelBlocked: async (id) => (await notifications.getChannel(id))?.blocked === true,
  isGroupBlocked: async (id) => (await notifications.getChannelGroup(id))?.blocked === true,
  async show({ title, body, data, channelId, color, smallIcon }) {
    await notifications.displayNotification({
      title,
      body,
      data,
      android: {
        channelId,
        color,
        smallIcon,
        importance,
        // An empty one is refused, and the whole message with it.
        style: body ? { type: AndroidStyle.BIGTEXT, text: body } : undefined,
        pressAction: { id: 'default' },
      },
    });
  },
  onPress(listener) {
    const hear = ({ type, detail: { notification } }: Event) => {
      if (type === EventType.PRESS && notification && isNewTap(notification.id))
        listener(textsOf(notification.data) ?? {});
    };
    // The press that brings the app back to the front still counts as one in the background.
    notifications.onBackgroundEvent(async (event) => hear(event));
    const stop = notifications.onForegroundEvent(hear);
    return () => {
      stop();
      notifications.onBackgroundEvent(async () => undefined);
    };
  },
  async launchData() {
    const opener = await notifications.getInitialNotification();
    return opener && isNewTap(opener.notification.id) ? textsOf(opener.notification.data) : undefined;
  },
  openSettings: (channelId) => notifications.openNotificationSettings(channelId),
};
