import notifications, {
  AndroidImportance,
  AndroidStyle,
  AuthorizationStatus,
  type Event,
  EventType,
} from 'react-native-notify-kit';
import { __ANDROID__ } from './flags';
import {
  createTapDeduplicator,
  type NotificationData,
  type NotificationPermissionStatus,
  removeNonStringValues,
} from './notificationTypes';
import { permissions } from './permissions';

export type NotificationChannelGroup = { id: string; name: string };
export type NotificationChannel = { id: string; name: string; groupId: string; lightColor: string };

export type LocalNotification = {
  title: string;
  body: string;
  data: NotificationData;
  channelId: string;
  color: string;
  /** Name of an Android drawable resource. */
  smallIcon: string;
};

/** Notifications created by the app itself, not by a push service. Channels and their groups only exist on Android. */
export type LocalNotifications = {
  askPermission(): Promise<NotificationPermissionStatus>;
  createGroup(group: NotificationChannelGroup): Promise<void>;
  createChannel(channel: NotificationChannel): Promise<void>;
  deleteChannel(id: string): Promise<void>;
  /** Returns false if the channel doesn't exist. */
  isChannelBlocked(id: string): Promise<boolean>;
  isGroupBlocked(id: string): Promise<boolean>;
  show(notification: LocalNotification): Promise<void>;
  /** Reports the data of notifications pressed while the app is running. Returns the unsubscribe function. */
  onPress(listener: (data: NotificationData) => void): () => void;
  launchData(): Promise<NotificationData | undefined>;
  /** Opens the app's notification settings. On Android, `channelId` opens the settings of that channel instead. */
  openSettings(channelId?: string): Promise<void>;
};

const statuses: Record<AuthorizationStatus, NotificationPermissionStatus> = {
  [AuthorizationStatus.NOT_DETERMINED]: 'notDetermined',
  [AuthorizationStatus.DENIED]: 'denied',
  [AuthorizationStatus.AUTHORIZED]: 'authorized',
  [AuthorizationStatus.PROVISIONAL]: 'provisional',
};

const importance = AndroidImportance.HIGH;
const isNewTap = createTapDeduplicator();

// Push notifications are handled by Firebase. By default, `react-native-notify-kit` would also handle them on iOS, and
// Firebase could miss taps.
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
    // Without `sound`, the package makes a silent channel, also for the messages that Firebase shows in it.
    await notifications.createChannel({ ...channel, importance, sound: 'default', lights: true, lightColor });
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
        // An empty text would make the library reject the whole notification.
        style: body ? { type: AndroidStyle.BIGTEXT, text: body } : undefined,
        pressAction: { id: 'default' },
      },
      ios: { sound: 'default' },
    });
  },
  onPress(listener) {
    const handleEvent = ({ type, detail: { notification } }: Event) => {
      if (type === EventType.PRESS && notification && isNewTap(notification.id))
        listener(removeNonStringValues(notification.data) ?? {});
    };
    // A press that brings the app to the foreground is reported as a background event.
    notifications.onBackgroundEvent(async (event) => handleEvent(event));
    const unsubscribe = notifications.onForegroundEvent(handleEvent);
    return () => {
      unsubscribe();
      notifications.onBackgroundEvent(async () => undefined);
    };
  },
  async launchData() {
    const launchNotification = await notifications.getInitialNotification();
    return launchNotification && isNewTap(launchNotification.notification.id)
      ? removeNonStringValues(launchNotification.notification.data)
      : undefined;
  },
  openSettings: (channelId) => notifications.openNotificationSettings(channelId),
};
