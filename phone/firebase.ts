import type { Services } from './services';

export type PushMessage = {
  messageId?: string;
  notification?: { title?: string; body?: string; android?: { channelId?: string } };
  data?: Record<string, string>;
};

/** The native side of Firebase, for a build with its files: that is one with a `pushToken`. */
export function makeFirebase(
  services: Services,
  askForNotifications: () => Promise<string>,
  openers: { message?: PushMessage },
) {
  const options = { appId: 'phone', apiKey: 'phone', messagingSenderId: 'phone', projectId: 'phone' };
  const apps = services.pushToken ? [{ appConfig: { name: '[DEFAULT]' }, options }] : [];
  return {
    NativeRNFBTurboApp: { NATIVE_FIREBASE_APPS: apps, FIREBASE_RAW_JSON: '{}' },
    NativeRNFBTurboMessaging: {
      getToken: async () => services.pushToken,
      async getInitialNotification() {
        const { message } = openers;
        openers.message = undefined;
        return message ?? null;
      },
      requestPermission: async () => ((await askForNotifications()) === 'granted' ? 1 : 0),
    },
    NativeRNFBTurboCrashlytics: {
      isCrashlyticsCollectionEnabled: true,
      isErrorGenerationOnJSCrashEnabled: true,
      isCrashlyticsJavascriptExceptionHandlerChainingEnabled: true,
      log: (line: string) => void services.reports.push(line),
      logPromise: async (line: string) => void services.reports.push(line),
      recordErrorPromise: async ({ message }: Error) => void services.reports.push(message),
      crashWithStackPromise: async ({ message }: Error) => void services.reports.push(message),
      setUserId: async () => {},
      setAttribute: async () => {},
    },
    NativeRNFBTurboAnalytics: {
      logEvent: async (name: string, parameters: object) => void services.events.push({ name, ...parameters }),
    },
  };
}
