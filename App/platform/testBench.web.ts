/**
 * `window.zellora`: what tests, and people with the browser's console, read and steer of the phone services.
 * For example `zellora.network.set(false)` or `zellora.push({ notification: { title: 'Hello' } })`.
 */
import { APP_ENV } from '@/config/settings';
import { analytics } from './analytics.web';
import { crashReports } from './crashReports.web';
import { credentials } from './credentials.web';
import { device } from './device.web';
import { links } from './links.web';
import { localNotifications } from './localNotifications.web';
import { mediaPicker } from './mediaPicker.web';
import { network } from './network.web';
import { permissions } from './permissions.web';
import { pushMessages } from './pushMessages.web';
import { storeAnswer } from './storeVersion.web';

export const testBench = {
  analytics,
  crashReports,
  credentials,
  device,
  links,
  localNotifications,
  mediaPicker,
  network,
  permissions,
  push: pushMessages.deliver,
  pushMessages,
  storeAnswer,
};

declare global {
  interface Window {
    zellora?: typeof testBench;
  }
}

if (typeof window !== 'undefined' && (__DEV__ || APP_ENV === 'dev')) window.zellora = testBench;
