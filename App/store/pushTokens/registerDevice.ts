import { NOTIFICATION_CHANNEL } from '@/config/NotificationConstants';
import { __ANDROID__ } from '@/platform/flags';
import { links } from '@/platform/links';
import { localNotifications } from '@/platform/localNotifications';
import { pushMessages } from '@/platform/pushMessages';
import { sharedEndpoints } from '@/services/SharedApi';
import { getStore } from '@/services/storeHolder';
import { createOpenSettingsAlert, type ShowAlert } from '@/utils/alertRequest';
import { getDeviceInfo } from '@/utils/device';

/**
 * Registers this device for push notifications. Returns false if the registration should be tried again. If `onAlert`
 * is set and notifications are blocked, an alert offers to open the system settings.
 */
export async function registerDevice(onAlert?: ShowAlert) {
  try {
    const status = await localNotifications.askPermission();
    const isAllowed = status === 'authorized' || status === 'provisional';
    if (onAlert) await offerSettings(isAllowed, onAlert);
    // Trying again wouldn't help while notifications are blocked.
    if (!isAllowed) return true;
    return await sendRegistration();
  } catch (error) {
    console.warn('Device Registration Error', error);
    return false;
  }
}

/** Shows the alert if the app, the notification channel or its group is blocked. */
async function offerSettings(isAllowed: boolean, onAlert: ShowAlert) {
  const { id, groupId } = NOTIFICATION_CHANNEL.rewards;
  const [isChannelBlocked, isGroupBlocked] = await Promise.all([
    localNotifications.isChannelBlocked(id),
    localNotifications.isGroupBlocked(groupId),
  ]);
  const isAppOrGroupBlocked = !isAllowed || isGroupBlocked;
  if (!isAppOrGroupBlocked && !isChannelBlocked) return;
  // With a channel id, Android opens the settings of that channel, otherwise those of the app.
  const openSettings = () => localNotifications.openSettings(isAppOrGroupBlocked ? undefined : id);
  onAlert(createOpenSettingsAlert('notificationPermission', onAlert, __ANDROID__ ? openSettings : links.openSettings));
}

async function sendRegistration() {
  const [fcmToken, info] = await Promise.all([pushMessages.token(), getDeviceInfo()]);
  if (!fcmToken) throw new Error('This installation has no push token');
  const request = sharedEndpoints.registerDevice.initiate({ fcmToken, ...info }, { track: false });
  const { error } = await getStore().dispatch(request);
  return !error;
}
