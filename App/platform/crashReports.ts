import { getApps } from '@react-native-firebase/app';
import { getCrashlytics, log, recordError, setUserId } from '@react-native-firebase/crashlytics';

/** Crash reporting; silent in a build without Firebase's files. */
export type CrashReports = {
  record(error: unknown): void;
  /** A line that goes with the next report. */
  log(message: string): void;
  setUser(id: string): void;
};

export const crashReports: CrashReports = {
  record(error) {
    if (getApps().length) recordError(getCrashlytics(), error instanceof Error ? error : new Error(String(error)));
  },
  log(message) {
    if (getApps().length) log(getCrashlytics(), message);
  },
  setUser(id) {
    if (getApps().length) void setUserId(getCrashlytics(), id);
  },
};
