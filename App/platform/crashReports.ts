import { getApps } from '@react-native-firebase/app';
import { getCrashlytics, log, recordError, setUserId } from '@react-native-firebase/crashlytics';

/** Firebase Crashlytics. Does nothing in builds without Firebase's configuration files. */
export type CrashReports = {
  record(error: unknown): void;
  /** Adds a log line to the next crash report. */
  log(message: string): void;
  setUser(id: string): void;
};

const isConfigured = () => getApps().length > 0;
// Getting the Crashlytics instance also starts the reporting of uncaught errors.
if (isConfigured()) getCrashlytics();

export const crashReports: CrashReports = {
  record(error) {
    if (isConfigured()) recordError(getCrashlytics(), error instanceof Error ? error : new Error(String(error)));
  },
  log(message) {
    if (isConfigured()) log(getCrashlytics(), message);
  },
  setUser(id) {
    if (isConfigured()) void setUserId(getCrashlytics(), id);
  },
};
