import { createLaunchValue } from './createLaunchValue.web';
import type {
  LocalNotification,
  LocalNotifications,
  NotificationChannel,
  NotificationChannelGroup,
} from './localNotifications';
import type { NotificationData, NotificationPermissionStatus } from './notificationTypes';

type TestControls = {
  status: NotificationPermissionStatus;
  shown: LocalNotification[];
  groups: Map<string, NotificationChannelGroup>;
  channels: Map<string, NotificationChannel>;
  blocked: Set<string>;
  /** The opened settings pages: a channel's id, or "app". */
  settings: string[];
  press(notification: LocalNotification): void;
  /** Sets the data of the notification that launches the app at the next page load. */
  startWith(data: NotificationData): void;
};

const launchNotification = createLaunchValue<NotificationData>('notification');
const listeners = new Set<(data: NotificationData) => void>();

export const localNotifications: LocalNotifications & TestControls = {
  status: 'authorized',
  shown: [],
  groups: new Map(),
  channels: new Map(),
  blocked: new Set(),
  settings: [],
  askPermission: async () => localNotifications.status,
  createGroup: async (group) => void localNotifications.groups.set(group.id, group),
  createChannel: async (channel) => void localNotifications.channels.set(channel.id, channel),
  deleteChannel: async (id) => void localNotifications.channels.delete(id),
  isChannelBlocked: async (id) => localNotifications.channels.has(id) && localNotifications.blocked.has(id),
  isGroupBlocked: async (id) => localNotifications.groups.has(id) && localNotifications.blocked.has(id),
  show: async (notification) => void localNotifications.shown.push(notification),
  onPress(listener) {
    listeners.add(listener);
    return () => void listeners.delete(listener);
  },
  launchData: async () => launchNotification.value,
  openSettings: async (channelId = 'app') => void localNotifications.settings.push(channelId),
  press({ data }) {
    for (const listener of listeners) listener(data);
  },
  startWith: launchNotification.saveForNextLaunch,
};
