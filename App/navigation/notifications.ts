import { AppState } from 'react-native';
import { NOTIFICATION_CHANNEL, NOTIFICATION_CHANNEL_GROUP } from '@/config/NotificationConstants';
import { crashReports } from '@/platform/crashReports';
import { __iOS__ } from '@/platform/flags';
import { localNotifications } from '@/platform/localNotifications';
import { permissions } from '@/platform/permissions';
import { type PushMessage, pushMessages } from '@/platform/pushMessages';
import { COLORS } from '@/theme/colors';

type OnGranted = () => void;

const LIMITED = 'The permission is limited: some actions are possible';

/**
 * Asks for permission to show notifications, and returns whether they are allowed. The system only asks users who
 * haven't decided yet.
 */
export async function notificationPermission(onGranted?: OnGranted): Promise<boolean> {
  try {
    return await (__iOS__ ? askThroughFirebase(onGranted) : askThroughSystem(onGranted));
  } catch (error) {
    console.warn('Asking for notifications failed', error);
    return false;
  }
}

async function askThroughSystem(onGranted?: OnGranted) {
  const state = await permissions.ask('notifications');
  if (state === 'unavailable') console.error('Notification Service is not available');
  if (state === 'limited') console.warn(LIMITED);
  if (state === 'granted') onGranted?.();
  return state === 'granted';
}

/** Returns whether notifications are allowed. In a build without Firebase, only `onGranted` reports this. */
async function askThroughFirebase(onGranted?: OnGranted) {
  const status = await pushMessages.askPermission();
  const hasNoFirebase = status === 'notDetermined';
  if (hasNoFirebase) {
    // Ask the system instead, without waiting for the answer.
    askThroughSystem(onGranted).catch(console.warn);
    return false;
  }
  // This is a temporary permission for App Clips. It doesn't count as granted.
  if (status === 'ephemeral') console.warn(LIMITED);
  const isGranted = status === 'authorized' || status === 'provisional';
  if (isGranted) onGranted?.();
  return isGranted;
}

/** Asks for the permission and creates the notification channels. Called once, when the app starts. */
export async function ConfigNotification() {
  if (await notificationPermission()) return createNotificationChannels();
  // The user can still allow notifications in the system settings, so check again when the app becomes active.
  const subscription = AppState.addEventListener('change', async (state) => {
    if (state !== 'active' || !(await permissions.allowsNotifications())) return;
    subscription.remove();
    await createNotificationChannels();
  });
}

async function createNotificationChannels() {
  try {
    await Promise.all([
      ...Object.values(NOTIFICATION_CHANNEL_GROUP).map(localNotifications.createGroup),
      localNotifications.deleteChannel('fcm_fallback_notification_channel'),
    ]);
    await Promise.all(
      Object.values(NOTIFICATION_CHANNEL).map((channel) =>
        localNotifications.createChannel({ ...channel, lightColor: 'maroon' }),
      ),
    );
  } catch (error) {
    console.warn('Error creating notification channels:', error);
    crashReports.log('Error during notification channel creation');
    crashReports.record(error);
  }
}

/**
 * Shows push messages while the app is in the foreground, where the system doesn't show them. Returns a function that
 * unsubscribes.
 */
export const FirebasePushNotificationListener = () => pushMessages.onMessage(displayLocalNotification);

const channelIds: readonly string[] = Object.values(NOTIFICATION_CHANNEL).map(({ id }) => id);

async function displayLocalNotification({ notification, data = {} }: PushMessage) {
  const { title = '', body = '', channelId = '' } = notification ?? {};
  if (!title && !body) return;
  try {
    await localNotifications.show({
      title,
      body,
      data,
      channelId: channelIds.includes(channelId) ? channelId : NOTIFICATION_CHANNEL.campaign.id,
      color: COLORS.primaryBlue,
      smallIcon: 'ic_stat_name',
    });
  } catch (error) {
    crashReports.record(error);
  }
}
