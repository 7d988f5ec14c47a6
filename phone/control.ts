import type { makeBackend } from '../dev/backend/backend';

type Asked = { path: string; query: Record<string, string | string[]> };

/** What a journey asks of the local back end: to fail, and to tell what it was asked. */
export function control(backend: ReturnType<typeof makeBackend>) {
  const send = (method: string, path: string, body?: object) =>
    backend.request(`/dev/${path}`, { method, body: JSON.stringify(body) });
  return {
    /** What it was asked for under this path, without the house-keeping. */
    asked: async (path: string) => {
      const log: Asked[] = await (await send('GET', 'log')).json();
      return log.filter((request) => request.path.endsWith(path)).map(({ query }) => query);
    },
    fault: (fault: object) => send('POST', 'faults', fault),
    mend: () => send('DELETE', 'faults'),
  };
}
