import { getAnalytics, logEvent } from '@react-native-firebase/analytics';
import { getApps } from '@react-native-firebase/app';

export type EventParameters = Record<string, unknown>;

/** Firebase Analytics. Does nothing in builds without Firebase's configuration files. Errors go to the console. */
export type Analytics = {
  event(name: string, parameters: EventParameters): void;
  screenView(name: string): void;
};

async function log(name: string, parameters: EventParameters) {
  try {
    if (getApps().length) await logEvent(getAnalytics(), name, parameters);
  } catch (error) {
    console.warn(`The event "${name}" was not logged`, error);
  }
}

export const analytics: Analytics = {
  event: (name, parameters) => void log(name, parameters),
  screenView: (name) => void log('screen_view', { screen_name: name, screen_class: name }),
};
