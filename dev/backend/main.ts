import { createServer } from 'node:net';
import { serve } from '@hono/node-server';
import { makeBackend } from './backend';
import { demoAccount } from './data/people';
import { LARGE_MARKET } from './market';

const host = process.env.HOST ?? '127.0.0.1';

/** Errors other than a used port also count as free: they appear when the back end starts. */
const isPortFree = (port: number) =>
  new Promise<boolean>((resolve) => {
    const server = createServer();
    server.once('error', ({ code }: NodeJS.ErrnoException) => resolve(code !== 'EADDRINUSE'));
    server.listen(port, host, () => server.close(() => resolve(true)));
  });

async function run() {
  let port = Number(process.env.PORT ?? 4000);
  while (!(await isPortFree(port))) port += 1;
  const { fetch } = makeBackend(new Date(), process.env.CROWDED ? LARGE_MARKET : undefined);
  serve({ fetch, port, hostname: host }, () => {
    const { username, password } = demoAccount;
    console.log(`Back end: http://${host}:${port}/  (sign in as ${username}, password ${password})`);
  });
}

run();
