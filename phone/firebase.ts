import type { Services } from './services';

export type PushMessage = {
  messageId?: string;
  notification?: { title?: string; body?: string; android?: { channelId?: string } };
  data?: Record<string, string>;
};

/**
 * Native modules of Firebase. They are only set up if `services` has a `pushToken`, as in a build with Firebase's
 * files.
 */
export function createFirebaseModules(
  services: Services,
  requestNotificationPermission: () => Promise<string>,
  pendingTaps: { message?: PushMessage },
) {
  const options = { appId: 'phone', apiKey: 'phone', messagingSenderId: 'phone', projectId: 'phone' };
  const apps = services.pushToken ? [{ appConfig: { name: '[DEFAULT]' }, options }] : [];
  return {
    NativeRNFBTurboApp: { NATIVE_FIREBASE_APPS: apps, FIREBASE_RAW_JSON: '{}' },
    NativeRNFBTurboMessaging: {
      getToken: async () => services.pushToken,
      async getInitialNotification() {
        const { message } = pendingTaps;
        pendingTaps.message = undefined;
        return message ?? null;
      },
      requestPermission: async () => ((await requestNotificationPermission()) === 'granted' ? 1 : 0),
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
