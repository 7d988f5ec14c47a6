import type { CrashReports } from './crashReports';

type TestControls = { reports: unknown[]; lines: string[]; user: string };

export const crashReports: CrashReports & TestControls = {
  reports: [],
  lines: [],
  user: '',
  record(error) {
    crashReports.reports.push(error);
    console.warn('Crash report:', error);
  },
  log: (message) => void crashReports.lines.push(message),
  setUser(id) {
    crashReports.user = id;
  },
};
