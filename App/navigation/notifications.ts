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

/** Says whether notifications are allowed; the system asks the user only while the question is unanswered. */
export async function notificationPermission(onGranted?: OnGranted): Promise<boolean> {
  try {
    return await (__iOS__ ? notificationPermissionIOS(onGranted) : notificationPermissionAndroid(onGranted));
  } catch (error) {
    console.warn('Asking for notifications failed', error);
    return false;
  }
}

async function notificationPermissionAndroid(onGranted?: OnGranted) {
  const answer = await permissions.ask('notifications');
  if (answer === 'unavailable') console.error('Notification Service is not available');
  if (answer === 'limited') console.warn(LIMITED);
  if (answer === 'granted') onGranted?.();
  return answer === 'granted';
}

async function notificationPermissionIOS(onGranted?: OnGranted) {
  const status = await pushMessages.askPermission();
  const isGranted = status === 'authorized' || status === 'provisional';
  if (isGranted) onGranted?.();
  if (status === 'ephemeral') console.warn(LIMITED);
  if (status === 'notDetermined') notificationPermissionAndroid(onGranted).catch(console.warn);
  return isGranted;
}

/** Makes the phone ready for notifications, once a run. */
export async function ConfigNotification() {
  if (await notificationPermission()) return createNotificationChannels();
  // Whoever allows them later does so in the system's settings, and comes back from there.
  const returning = AppState.addEventListener('change', async (state) => {
    if (state !== 'active' || !(await permissions.allowsNotifications())) return;
    returning.remove();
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

/** The system shows no message while the app is in front, so the app does; returns the stop function. */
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
