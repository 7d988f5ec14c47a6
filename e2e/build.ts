import { spawnSync } from 'node:child_process';
import { join } from 'node:path';
import { findBrowser } from './browser';

/** The folder of the web build. Set E2E_OUT to have two runs at the same time. */
export const webBuildFolder = process.env.E2E_OUT ?? join(import.meta.dirname, '../dist/web');

export function exportWebBuild(outputFolder: string, projectFolder = join(import.meta.dirname, '..')) {
  const cli = join(import.meta.dirname, '../node_modules/expo/bin/cli');
  const env = {
    ...process.env,
    EXPO_PUBLIC_APP_ENV: 'dev',
    // The app sends its requests to the server that it was loaded from.
    EXPO_PUBLIC_BACKEND_URL: 'origin',
    EXPO_PUBLIC_ANALYTICS_ACCESS_TOKEN: 'local',
    EXPO_NO_DOTENV: '1',
    EXPO_NO_TELEMETRY: '1',
    EXPO_OFFLINE: '1',
  };
  const args = [cli, 'export', '--platform', 'web', '--output-dir', outputFolder];
  const { status, stdout, stderr } = spawnSync(process.execPath, args, { cwd: projectFolder, env });
  if (status !== 0) throw new Error(`The web build failed.\n${stdout}${stderr}`);
}

/** Exports the web build, once before all journeys. With E2E_BUILD=keep, they use the build of the last run. */
export default function setup() {
  findBrowser();
  if (process.env.E2E_BUILD !== 'keep') exportWebBuild(webBuildFolder);
}
