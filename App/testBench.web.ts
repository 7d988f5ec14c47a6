/**
 * `window.zellora`: what tests, and people with the browser's console, read and steer of the phone services and the
 * navigator.
 * For example `zellora.network.set(false)` or `zellora.push({ notification: { title: 'Hello' } })`.
 */
import { CommonActions } from '@react-navigation/native';
import { APP_ENV } from '@/config/settings';
import type { RootStackParams } from './navigation/params';
import { analytics } from './platform/analytics.web';
import { crashReports } from './platform/crashReports.web';
import { credentials } from './platform/credentials.web';
import { device } from './platform/device.web';
import { stillness } from './platform/interactions';
import { links } from './platform/links.web';
import { localNotifications } from './platform/localNotifications.web';
import { mediaPicker } from './platform/mediaPicker.web';
import { network } from './platform/network.web';
import { permissions } from './platform/permissions.web';
import { pushMessages } from './platform/pushMessages.web';
import { storeAnswer } from './platform/storeVersion.web';
import { RootNavigation } from './services/navigation';

/** A route of the root stack, and what it is given. */
export type Way = {
  [Name in keyof RootStackParams]: [name: Name, params?: RootStackParams[Name]];
}[keyof RootStackParams];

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
  /** Opens a screen over what is open: `open('Home', { screen: 'More' })`, `open('Gallery')` for all of the kit. */
  open: (...[name, params]: Way) => RootNavigation.dispatch(CommonActions.navigate(name, params)),
  push: pushMessages.deliver,
  pushMessages,
  /** The open screen and its parameters. */
  screen: RootNavigation.getCurrentRoute,
  /** Resolves once nothing moves. */
  still: stillness,
  storeAnswer,
};

declare global {
  interface Window {
    zellora?: typeof testBench;
  }
}

if (typeof window !== 'undefined' && (__DEV__ || APP_ENV === 'dev')) window.zellora = testBench;
