/** `npm start`: the local back end and the app in the browser. Ctrl+C ends both. */
import { spawn } from 'node:child_process';
import { existsSync } from 'node:fs';
import { createServer } from 'node:net';
import { cpus, totalmem } from 'node:os';
import { join } from 'node:path';
import { setTimeout as pause } from 'node:timers/promises';
import { installPackages, root } from './install.mjs';

installPackages();

// What the developer has set holds before the defaults below.
const settings = join(root, '.env.local');
if (existsSync(settings)) process.loadEnvFile(settings);

const isFree = (port, host) =>
  new Promise((resolve) => {
    const probe = createServer();
    probe.once('error', ({ code }) => resolve(code !== 'EADDRINUSE'));
    probe.listen(port, host, () => probe.close(() => resolve(true)));
  });

/** Some systems lend a port to all addresses while one address has it, so both are asked. */
async function freePort(first) {
  let port = first;
  while (!((await isFree(port, '127.0.0.1')) && (await isFree(port)))) port += 1;
  return port;
}

const backendPort = await freePort(4000);
const appPort = await freePort(8081);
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

const start = (stdio, ...args) => spawn(process.execPath, args, { cwd: root, stdio, env });
const children = [
  start('inherit', '--import', 'tsx', '--watch-path=dev/backend', '--watch-preserve-output', 'dev/backend/main.ts'),
  // Without a terminal of its own, Expo leaves out its menu for phones.
  start(['ignore', 'pipe', 'inherit'], 'node_modules/expo/bin/cli', 'start', '--port', String(appPort)),
];

/** What is being built ahead: Expo's words on that are kept back. */
let ahead = '';
const homeIsBuilt = new Promise((resolve) => {
  children[1].stdout.setEncoding('utf8').on('data', (words) => {
    if (/Web Bundled .*index\.ts/.test(words)) resolve();
    if (!ahead || !words.includes(ahead)) process.stdout.write(words);
  });
});

let ending = false;
function end(code) {
  if (ending) return;
  ending = true;
  for (const child of children) child.kill('SIGTERM');
  process.exitCode = code;
}
for (const child of children) child.on('exit', (code) => end(code ?? 0));
for (const signal of ['SIGINT', 'SIGTERM']) process.on(signal, () => end(0));

async function answers(url) {
  try {
    return (await fetch(url)).ok;
  } catch {
    return false;
  }
}
while (!ending && !(await answers(address))) await pause(300);
if (!ending) {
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
    const [command, ...args] = { darwin: ['open'], win32: ['cmd', '/c', 'start'] }[process.platform] ?? ['xdg-open'];
    spawn(command, [...args, address], { stdio: 'ignore' }).on('error', () => {});
  }
}

const idleTime = () => cpus().reduce((sum, { times }) => sum + times.idle, 0);

/** Waits for a second in which half of the machine has nothing to do. */
async function quietMoment() {
  let before;
  do {
    before = idleTime();
    await pause(1000, undefined, { ref: false });
  } while (idleTime() - before < 500 * cpus().length);
}

/** The bundler builds a screen when it is first asked for. Asked in quiet moments, none has to be waited for. */
async function buildAhead() {
  const read = async (path) => {
    await quietMoment();
    ahead = path.slice(1).split('.bundle')[0];
    return (await fetch(new URL(path, address))).text();
  };
  const [, start] = /<script src="([^"]+)"/.exec(await read('/'));
  const app = await read(start.replaceAll('&amp;', '&'));
  for (const screen of new Set(app.match(/\/(App|Modules)\/[^"\s]+\.bundle\?[^"\s]+/g))) await read(screen);
}

// It takes nearly 1 GB of memory.
if (totalmem() > 8e9)
  homeIsBuilt
    .then(buildAhead)
    .catch(() => {})
    .finally(() => {
      ahead = '';
    });
