import { ANALYTIC_TYPE } from '@/config/CommonEnums';
import type { makeBackend } from '../dev/backend/backend';

type LoggedRequest = { path: string; query: Record<string, string | string[]>; body: string };

/** A record of the in-house analytics, which has a header and a document, or an event of the shared service. */
type StatisticsEntry = {
  header?: { index: { _type: string } };
  document?: Record<'entity_id' | 'url' | 'bundle' | 'entity_uid' | 'uid', string>;
  type?: number;
  adId?: number | string;
  lead?: string;
  url?: string;
  number?: string;
  userId?: number | string;
};

/** Returns the form fields of the latest request to this path. */
export async function sentTo(backend: ReturnType<typeof makeBackend>, path: string) {
  const log: { path: string; body: string }[] = await (await backend.request('/dev/log')).json();
  const request = log.findLast((entry) => entry.path.endsWith(path));
  return Object.fromEntries(new URLSearchParams(request?.body));
}

/** Controls the local back end of a journey: makes requests fail, and reads its request log. */
export function control(backend: ReturnType<typeof makeBackend>) {
  const send = (method: string, path: string, body?: object) =>
    backend.request(`/dev/${path}`, { method, body: JSON.stringify(body) });
  const fetchLog = async (): Promise<LoggedRequest[]> => (await send('GET', 'log')).json();
  return {
    /** Returns the queries of all requests to this path. */
    asked: async (path: string) => {
      const requests = (await fetchLog()).filter((request) => request.path.endsWith(path));
      return requests.map(({ query }) => query);
    },
    /** Returns the payloads of all requests to matching paths: JSON, or the fields of a form. */
    sent: async (path: RegExp) => {
      const requests = (await fetchLog()).filter((request) => path.test(request.path) && request.body);
      return requests.map(({ body }) =>
        body.startsWith('{') ? JSON.parse(body) : Object.fromEntries(new URLSearchParams(body)),
      );
    },
    /**
     * Returns what the analytics servers have received about an ad: a text for each event, without its empty values.
     * - in-house analytics: event, screen, the ad's type, its owner's id and the user's, as in "call Detail_Screen job 7 1"
     * - shared service: event, screen, phone number and the user's id, as in "call_click DetailedScreen +97405550191"
     */
    statistics: async (adId: number) => {
      const entries: StatisticsEntry[] = await (await send('GET', 'analytics')).json();
      return entries
        .filter((entry) => Number(entry.document?.entity_id ?? entry.adId) === adId)
        .map(({ header, document, type, lead, url, number, userId }) =>
          header && document
            ? [header.index._type, document.url, document.bundle, document.entity_uid, document.uid]
            : [type === ANALYTIC_TYPE.LEAD ? lead : 'view', url, number, userId],
        )
        .map((parts) => parts.filter(Boolean).join(' '));
    },
    /** Marks the latest checkout as paid on the server, without notifying the app. */
    pay: async () => {
      const checkout = (await fetchLog()).findLast(({ path }) => path.startsWith('/web/checkout/'));
      return backend.request(`${checkout?.path}/paid`);
    },
    /** Makes the requests that match `fault.match` fail, or get another response. */
    fault: (fault: object) => send('POST', 'faults', fault),
    /** Removes all faults. */
    mend: () => send('DELETE', 'faults'),
  };
}
