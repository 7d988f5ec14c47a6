import { toFormData } from './formData';
import type { HttpClient, HttpRequest, HttpResponse } from './http';
import { allowEmptyResponse, type Schema } from './records/schema';
import { type ArrayEncoding, isPlainObject, stringifyUrlSearchParams, toUrlSearchParams } from './requestParams';

/** Sends a request with `params` to a back end. The second argument is only for `refreshToken`: the expired token. */
export type ApiOperation<Data = unknown> = (params?: object | null, id?: unknown) => Promise<HttpResponse<Data>>;

type Method = 'GET' | 'POST' | 'PATCH';

type ParamsFormat = 'none' | 'query' | 'form' | 'json' | 'multipart';

const JSON_CONTENT = { 'Content-Type': 'application/json' };

/**
 * Creates the functions `get`, `post` and `patch`, which define the operations of a REST client:
 * `deleteAd: post('delete-ad', statusResponseSchema)`. A path can contain parameters, such as `ads/{id}`.
 */
export function createEndpointBuilders(http: HttpClient) {
  const defineOperation =
    (method: Method, defaultFormat: ParamsFormat) =>
    <Data>(path: string, schema: Schema<Data>, send = defaultFormat, defaults: Record<string, string | number> = {}) =>
    (params?: object | null): Promise<HttpResponse<Data>> =>
      http.request(
        { method, ...toHttpRequest({ method, path, send, defaults, lists: http.lists }, params) },
        rejectFailedStatus(schema),
      );

  return {
    get: defineOperation('GET', 'query'),
    post: defineOperation('POST', 'form'),
    patch: defineOperation('PATCH', 'query'),
  };
}

/** The main site reports some failures with HTTP status 200 and `status: false` in the body. */
const rejectFailedStatus =
  <Data>(schema: Schema<Data>): Schema<Data> =>
  (body) =>
    isPlainObject(body) && body.status === false ? undefined : allowEmptyResponse(schema)(body);

interface OperationSettings {
  method: Method;
  path: string;
  send: ParamsFormat;
  defaults: object;
  lists: ArrayEncoding;
}

function toHttpRequest(
  { method, path, send, defaults, lists }: OperationSettings,
  params: unknown,
): Omit<HttpRequest, 'method'> {
  if (send === 'none') return { path, query: defaults };
  if (send === 'multipart') return { path, body: toFormData(params) };
  if (send === 'json') {
    const { filled, rest } = fillPath(path, Object.entries(isPlainObject(params) ? params : {}));
    return { path: filled, body: JSON.stringify(Object.fromEntries(rest)), headers: JSON_CONTENT };
  }
  const { filled, rest } = fillPath(path, [...toUrlSearchParams(params, lists)]);
  const pairs = toUrlSearchParams(defaults, lists);
  for (const [key] of rest) pairs.delete(key);
  for (const [key, value] of rest) pairs.append(key, value);
  if (send === 'form') return { path: filled, body: stringifyUrlSearchParams(pairs) };
  return { path: filled, query: pairs, headers: method === 'GET' ? {} : JSON_CONTENT };
}

function fillPath<Value>(path: string, fields: [string, Value][]) {
  const isInPath = ([name]: [string, Value]) => path.includes(`{${name}}`);
  const replaceField = (filled: string, [name, value]: [string, Value]) =>
    filled.replace(`{${name}}`, () => encodeURIComponent(String(value)));
  return {
    filled: fields.filter(isInPath).reduce(replaceField, path),
    rest: fields.filter((field) => !isInPath(field)),
  };
}
