/** `npm start`: runs the local back end and the app in a browser. Ctrl+C stops both. */
import { spawn } from 'node:child_process';
import { existsSync } from 'node:fs';
import { createServer } from 'node:net';
import { cpus, totalmem } from 'node:os';
import { join } from 'node:path';
import { setTimeout as pause } from 'node:timers/promises';
import { installPackages, root } from './install.mjs';

installPackages();

// The developer's own settings take precedence over the defaults below.
const settingsFile = join(root, '.env.local');
if (existsSync(settingsFile)) process.loadEnvFile(settingsFile);

/** Errors other than a used port also count as free: they appear when the server starts. */
const isFree = (port, host) =>
  new Promise((resolve) => {
    const probe = createServer();
    probe.once('error', ({ code }) => resolve(code !== 'EADDRINUSE'));
    probe.listen(port, host, () => probe.close(() => resolve(true)));
  });

/** Checks both localhost and all addresses, as some systems let two processes share a port that way. */
async function findFreePort(preferredPort) {
  let port = preferredPort;
  while (!((await isFree(port, '127.0.0.1')) && (await isFree(port)))) port += 1;
  return port;
}

const backendPort = await findFreePort(4000);
const appPort = await findFreePort(8081);
const address = `http://localhost:${appPort}/phone.html`;
const env = {
  ...process.env,
  PORT: String(backendPort),
  EXPO_PUBLIC_APP_ENV: process.env.EXPO_PUBLIC_APP_ENV ?? 'dev',
  EXPO_PUBLIC_BACKEND_URL: process.env.EXPO_PUBLIC_BACKEND_URL ?? `http://localhost:${backendPort}/`,
  EXPO_PUBLIC_ANALYTICS_ACCESS_TOKEN: process.env.EXPO_PUBLIC_ANALYTICS_ACCESS_TOKEN ?? 'local',
  EXPO_NO_TELEMETRY: '1',
  EXPO_OFFLINE: '1',
};

const startProcess = (args, stdio) => spawn(process.execPath, args, { cwd: root, stdio, env });
const backend = startProcess(
  ['--import', 'tsx', '--watch-path=dev/backend', '--watch-preserve-output', 'dev/backend/main.ts'],
  'inherit',
);
const appServer = startProcess(
  ['node_modules/expo/bin/cli', 'start', '--port', String(appPort)],
  // Without a terminal as input, Expo doesn't print its menu for phones.
  ['ignore', 'pipe', 'inherit'],
);
const children = [backend, appServer];

/** The path of the bundle that is being prebuilt. Expo's messages about it are hidden. */
let prebuiltBundle = '';
const homeIsBuilt = new Promise((resolve) => {
  appServer.stdout.setEncoding('utf8').on('data', (output) => {
    if (/Web Bundled .*index\.ts/.test(output)) resolve();
    if (!prebuiltBundle || !output.includes(prebuiltBundle)) process.stdout.write(output);
  });
});

let isStopping = false;
function stop(code) {
  if (isStopping) return;
  isStopping = true;
  for (const child of children) child.kill('SIGTERM');
  process.exitCode = code;
}
for (const child of children) child.on('exit', (code) => stop(code ?? 0));
for (const signal of ['SIGINT', 'SIGTERM']) process.on(signal, () => stop(0));

async function isReachable(url) {
  try {
    return (await fetch(url)).ok;
  } catch {
    return false;
  }
}
while (!isStopping && !(await isReachable(address))) await pause(300);
if (!isStopping) {
  console.log(`
  Zellora:   ${address}
             The first page takes up to a minute, while the app is being built.
  Sign in:   demo / demo1234, who buys and sells
             merchant / demo1234, who sells offers in Zellora Rewards
             subscriber / demo1234, who claims them
             unpaid / demo1234, whose subscription waits for its payment
  Sign up:   any phone number; the code is 1234
  Back end:  ${env.EXPO_PUBLIC_BACKEND_URL}
`);
  if (process.stdout.isTTY) {
    const browserCommands = { darwin: ['open'], win32: ['cmd', '/c', 'start'] };
    const [command, ...args] = browserCommands[process.platform] ?? ['xdg-open'];
    spawn(command, [...args, address], { stdio: 'ignore' }).on('error', () => {});
  }
}

/** Returns how long the processor cores have been idle since the machine started: milliseconds, on average. */
const getIdleTime = () => cpus().reduce((sum, { times }) => sum + times.idle, 0) / cpus().length;

/** Waits for a second in which the processor is idle at least half of the time. */
async function waitForIdleCpu() {
  let idleTimeBefore;
  do {
    idleTimeBefore = getIdleTime();
    await pause(1000, undefined, { ref: false });
  } while (getIdleTime() - idleTimeBefore < 500);
}

/**
 * The bundler builds a screen on its first request. Requesting all of them while the machine is idle makes them open
 * without delay.
 */
async function prebuildScreens() {
  const fetchWhenIdle = async (path) => {
    await waitForIdleCpu();
    prebuiltBundle = path.slice(1).split('.bundle')[0];
    return (await fetch(new URL(path, address))).text();
  };
  const [, homeBundlePath] = /<script src="([^"]+)"/.exec(await fetchWhenIdle('/'));
  const homeBundle = await fetchWhenIdle(homeBundlePath.replaceAll('&amp;', '&'));
  const screenBundlePaths = homeBundle.match(/\/(App|Modules)\/[^"\s]+\.bundle\?[^"\s]+/g);
  for (const path of new Set(screenBundlePaths)) await fetchWhenIdle(path);
}

// Prebuilding takes nearly 1 GB of memory.
if (totalmem() > 8e9)
  homeIsBuilt
    .then(prebuildScreens)
    .catch(() => {})
    .finally(() => {
      prebuiltBundle = '';
    });
