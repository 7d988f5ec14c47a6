import type { HttpClient, HttpReply, HttpRequest } from './http';
import { multipart } from './multipart';
import { isRecord, type ListStyle, toPairs, writePairs } from './params';
import { type Reader, whole } from './records/readers';

/** One call that a back end offers, with its answer's type. It reads its first argument alone. */
export type Operation<Reply = unknown> = (params?: object | null, id?: unknown) => Promise<HttpReply<Reply>>;

type Method = 'GET' | 'POST' | 'PATCH';

/** How an operation sends its argument. */
type Send = 'none' | 'query' | 'form' | 'json' | 'multipart';

const JSON_CONTENT = { 'Content-Type': 'application/json' };

/** Makes a back end's operations: `post('refresh-token', renewedToken, 'none')`. A `{field}` in a path leaves the rest. */
export function endpoints(http: HttpClient) {
  const verb =
    (method: Method, usual: Send) =>
    <Reply>(path: string, answer: Reader<Reply>, send = usual, defaults: Record<string, string | number> = {}) =>
    (params?: object | null): Promise<HttpReply<Reply>> =>
      http.request(
        { method, ...write({ method, path, send, defaults, lists: http.lists }, params) },
        unlessRefused(answer),
      );

  return { get: verb('GET', 'query'), post: verb('POST', 'form'), patch: verb('PATCH', 'query') };
}

/** Some refusals come with 200 and a `status` of false. */
const unlessRefused =
  <Reply>(answer: Reader<Reply>): Reader<Reply> =>
  (sent) =>
    isRecord(sent) && sent.status === false ? undefined : whole(answer)(sent);

interface Plan {
  method: Method;
  path: string;
  send: Send;
  defaults: object;
  lists: ListStyle;
}

function write({ method, path, send, defaults, lists }: Plan, params: unknown): Omit<HttpRequest, 'method'> {
  if (send === 'none') return { path, query: defaults };
  if (send === 'multipart') return { path, body: multipart(params) };
  if (send === 'json') {
    const { filled, rest } = fillPath(path, Object.entries(isRecord(params) ? params : {}));
    return { path: filled, body: JSON.stringify(Object.fromEntries(rest)), headers: JSON_CONTENT };
  }
  const { filled, rest } = fillPath(path, [...toPairs(params, lists)]);
  const pairs = toPairs(defaults, lists);
  for (const [key] of rest) pairs.delete(key);
  for (const [key, value] of rest) pairs.append(key, value);
  if (send === 'form') return { path: filled, body: writePairs(pairs) };
  return { path: filled, query: pairs, headers: method === 'GET' ? {} : JSON_CONTENT };
}

function fillPath<Value>(path: string, fields: [string, Value][]) {
  const belongs = ([name]: [string, Value]) => path.includes(`{${name}}`);
  const fill = (filled: string, [name, value]: [string, Value]) =>
    filled.replace(`{${name}}`, () => encodeURIComponent(String(value)));
  return { filled: fields.filter(belongs).reduce(fill, path), rest: fields.filter((field) => !belongs(field)) };
}
