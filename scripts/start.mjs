/** `npm start`: the local back end and the app in the browser. Ctrl+C ends both. */
import { spawn } from 'node:child_process';
import { existsSync } from 'node:fs';
import { createServer } from 'node:net';
import { join } from 'node:path';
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
children[1].stdout.pipe(process.stdout);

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
while (!ending && !(await answers(address))) await new Promise((resolve) => setTimeout(resolve, 300));
if (!ending) {
  console.log(`
  Zellora:   ${address}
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

/** The bundler builds a screen when it is first asked for; asked for ahead, none has to be waited for. */
async function buildAhead() {
  const read = async (path) => (await fetch(new URL(path, address))).text();
  const [, start] = /<script src="([^"]+)"/.exec(await read('/')) ?? [];
  const screens =
    start && (await read(start.replaceAll('&amp;', '&'))).match(/\/(App|Modules)\/[^"\s]+\.bundle\?[^"\s]+/g);
  for (const screen of new Set(screens)) if (!ending) await read(screen);
}
if (!ending) buildAhead().catch(() => {});
