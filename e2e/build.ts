import { spawnSync } from 'node:child_process';
import { join } from 'node:path';
import { findBrowser } from './browser';

/** E2E_OUT names another folder, for two runs side by side. */
export const webBuild = process.env.E2E_OUT ?? join(import.meta.dirname, '../dist/web');

/** Exports the web build of the app, or of the one in another folder. */
export function exportWeb(folder: string, app = join(import.meta.dirname, '..')) {
  const cli = join(import.meta.dirname, '../node_modules/expo/bin/cli');
  const env = {
    ...process.env,
    EXPO_PUBLIC_APP_ENV: 'dev',
    EXPO_PUBLIC_BACKEND_URL: 'origin',
    EXPO_PUBLIC_ANALYTICS_ACCESS_TOKEN: 'local',
    EXPO_NO_DOTENV: '1',
    EXPO_NO_TELEMETRY: '1',
    EXPO_OFFLINE: '1',
  };
  const args = [cli, 'export', '--platform', 'web', '--output-dir', folder];
  const { status, stdout, stderr } = spawnSync(process.execPath, args, { cwd: app, env });
  if (status !== 0) throw new Error(`The web build failed.\n${stdout}${stderr}`);
}

/** Runs once, before the journeys. E2E_BUILD=keep runs them on the build that is there. */
export default function setup() {
  findBrowser();
  if (process.env.E2E_BUILD !== 'keep') exportWeb(webBuild);
}
