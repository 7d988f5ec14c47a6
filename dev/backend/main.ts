import { createServer } from 'node:net';
import { serve } from '@hono/node-server';
import { makeBackend } from './backend';
import { demoAccount } from './data/people';
import { LARGE_MARKET } from './market';

const host = process.env.HOST ?? '127.0.0.1';

const isPortFree = (port: number) =>
  new Promise<boolean>((resolve) => {
    const server = createServer();
    server.once('error', ({ code }: NodeJS.ErrnoException) => resolve(code !== 'EADDRINUSE'));
    server.listen(port, host, () => server.close(() => resolve(true)));
  });

async function run() {
  let port = Number(process.env.PORT ?? 4000);
  while (!(await isPortFree(port))) port += 1;
  serve(
    { fetch: makeBackend(new Date(), process.env.CROWDED ? LARGE_MARKET : undefined).fetch, port, hostname: host },
    () => {
      console.log(
        `Back end: http://${host}:${port}/  (sign in as ${demoAccount.username}, password ${demoAccount.password})`,
      );
    },
  );
}

run();
