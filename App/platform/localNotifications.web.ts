import { atNextStart } from './atNextStart.web';
import type { Channel, ChannelGroup, LocalNotification, LocalNotifications } from './localNotifications';
import type { NotificationData, NotificationStatus } from './notificationTypes';

type Controls = {
  status: NotificationStatus;
  shown: LocalNotification[];
  groups: Map<string, ChannelGroup>;
  channels: Map<string, Channel>;
  /** Ids of the channels and groups that the user blocked in the settings. */
  blocked: Set<string>;
  /** The settings pages opened: a channel's id, or "app". */
  settings: string[];
  /** The user presses a notification that the app has shown. */
  press(notification: LocalNotification): void;
  /** The data of the notification that will have started the app after the next reload. */
  startWith(data: NotificationData): void;
};

const start = atNextStart<NotificationData>('notification');
const listeners = new Set<(data: NotificationData) => void>();

export const localNotifications: LocalNotifications & Controls = {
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
  launchData: async () => start.value,
  openSettings: async (channelId = 'app') => void localNotifications.settings.push(channelId),
  press({ data }) {
    for (const listener of listeners) listener(data);
  },
  startWith: start.leave,
};
