import { getAnalytics, logEvent } from '@react-native-firebase/analytics';
import { getApps } from '@react-native-firebase/app';

export type EventParameters = Record<string, unknown>;

/** Firebase Analytics. Nothing is sent, and nothing fails, in a build without Firebase's files. */
export type Analytics = {
  event(name: string, parameters: EventParameters): void;
  screenView(name: string): void;
};

export const analytics: Analytics = {
  event(name, parameters) {
    if (getApps().length) logEvent(getAnalytics(), name, parameters);
  },
  screenView(name) {
    if (getApps().length) logEvent(getAnalytics(), 'screen_view', { screen_name: name, screen_class: name });
  },
};
