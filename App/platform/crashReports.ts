import { getApps } from '@react-native-firebase/app';
import { getCrashlytics, log, recordError, setUserId } from '@react-native-firebase/crashlytics';

/** Crash reporting; silent in a build without Firebase's files. */
export type CrashReports = {
  record(error: unknown): void;
  /** A line that goes with the next report. */
  log(message: string): void;
  setUser(id: string): void;
};

const configured = () => getApps().length > 0;
// From here on uncaught errors are reported, too.
if (configured()) getCrashlytics();

export const crashReports: CrashReports = {
  record(error) {
    if (configured()) recordError(getCrashlytics(), error instanceof Error ? error : new Error(String(error)));
  },
  log(message) {
    if (configured()) log(getCrashlytics(), message);
  },
  setUser(id) {
    if (configured()) void setUserId(getCrashlytics(), id);
  },
};
