import { createServer } from 'node:net';
import { serve } from '@hono/node-server';
import { makeBackend } from './backend';
import { demo } from './data/people';
import { crowded } from './market';

const host = process.env.HOST ?? '127.0.0.1';

const isFree = (port: number) =>
  new Promise<boolean>((resolve) => {
    const probe = createServer();
    probe.once('error', ({ code }: NodeJS.ErrnoException) => resolve(code !== 'EADDRINUSE'));
    probe.listen(port, host, () => probe.close(() => resolve(true)));
  });

async function run() {
  let port = Number(process.env.PORT ?? 4000);
  while (!(await isFree(port))) port += 1;
  serve(
    { fetch: makeBackend(new Date(), process.env.CROWDED ? crowded : undefined).fetch, port, hostname: host },
    () => {
      console.log(`Back end: http://${host}:${port}/  (sign in as ${demo.username}, password ${demo.password})`);
    },
  );
}

run();
