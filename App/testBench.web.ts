/**
 * `window.zellora` controls the simulated phone services and the navigator, for tests and for the browser's console:
 * `zellora.network.set(false)`, `zellora.push({ notification: { title: 'Hello' } })`.
 */
import { CommonActions } from '@react-navigation/native';
import { APP_ENV } from '@/config/settings';
import type { RootStackParams } from './navigation/params';
import { analytics } from './platform/analytics.web';
import { crashReports } from './platform/crashReports.web';
import { device } from './platform/device.web';
import { waitForInteractions } from './platform/interactions';
import { links } from './platform/links.web';
import { localNotifications } from './platform/localNotifications.web';
import { mediaPicker } from './platform/mediaPicker.web';
import { network } from './platform/network.web';
import { permissions } from './platform/permissions.web';
import { pushMessages } from './platform/pushMessages.web';
import { secureStorage } from './platform/secureStorage.web';
import { simulatedStoreVersion } from './platform/storeVersion.web';
import { RootNavigation } from './services/navigation';

export type RouteWithParams = {
  [Name in keyof RootStackParams]: [name: Name, params?: RootStackParams[Name]];
}[keyof RootStackParams];

export const testBench = {
  analytics,
  crashReports,
  credentials: secureStorage,
  device,
  links,
  localNotifications,
  mediaPicker,
  network,
  permissions,
  /** Opens a screen on top: `open('Home', { screen: 'More' })`, or `open('Gallery')` for all UI components. */
  open: (...[name, params]: RouteWithParams) => RootNavigation.dispatch(CommonActions.navigate(name, params)),
  push: pushMessages.deliver,
  pushMessages,
  screen: RootNavigation.getCurrentRoute,
  /** Resolves when all animations have ended. */
  still: waitForInteractions,
  storeAnswer: simulatedStoreVersion,
};

declare global {
  interface Window {
    zellora?: typeof testBench;
  }
}

if (typeof window !== 'undefined' && (__DEV__ || APP_ENV === 'dev')) window.zellora = testBench;
