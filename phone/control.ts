import type { makeBackend } from '../dev/backend/backend';

type Asked = { path: string; query: Record<string, string | string[]>; body: string };

/** The fields of the newest request to this path. */
export async function sentTo(backend: ReturnType<typeof makeBackend>, path: string) {
  const log: { path: string; body: string }[] = await (await backend.request('/dev/log')).json();
  const request = log.findLast((entry) => entry.path.endsWith(path));
  return Object.fromEntries(new URLSearchParams(request?.body));
}

/** What a journey asks of the local back end: to fail, and to tell what it was asked. */
export function control(backend: ReturnType<typeof makeBackend>) {
  const send = (method: string, path: string, body?: object) =>
    backend.request(`/dev/${path}`, { method, body: JSON.stringify(body) });
  const log = async (): Promise<Asked[]> => (await send('GET', 'log')).json();
  return {
    /** What it was asked for under this path, without the house-keeping. */
    asked: async (path: string) => {
      const under = (await log()).filter((request) => request.path.endsWith(path));
      return under.map(({ query }) => query);
    },
    /** What was posted to these paths as JSON. */
    sent: async (path: RegExp) =>
      (await log()).filter((request) => path.test(request.path) && request.body).map(({ body }) => JSON.parse(body)),
    /** Pays on the last payment page, without a word to the app. */
    pay: async () => {
      const page = (await log()).findLast(({ path }) => path.startsWith('/web/checkout/'));
      return backend.request(`${page?.path}/paid`);
    },
    fault: (fault: object) => send('POST', 'faults', fault),
    mend: () => send('DELETE', 'faults'),
  };
}
