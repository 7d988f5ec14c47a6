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
    <Data>(
      path: string,
      schema: Schema<Data>,
      paramsFormat = defaultFormat,
      defaults: Record<string, string | number> = {},
    ) =>
    (params?: object | null): Promise<HttpResponse<Data>> =>
      http.request(
        {
          method,
          ...toHttpRequest({ method, path, paramsFormat, defaults, arrayEncoding: http.arrayEncoding }, params),
        },
        rejectFailedStatus(schema),
      );

  return {
    get: defineOperation('GET', 'query'),
    post: defineOperation('POST', 'form'),
    patch: defineOperation('PATCH', 'query'),
  };
}

/**
 * The main site reports some failures with HTTP status 200 and `status: false` in the body. Like every schema, this one
 * returns undefined for an invalid response.
 */
const rejectFailedStatus =
  <Data>(schema: Schema<Data>): Schema<Data> =>
  (body) =>
    isPlainObject(body) && body.status === false ? undefined : allowEmptyResponse(schema)(body);

interface OperationSettings {
  method: Method;
  path: string;
  paramsFormat: ParamsFormat;
  defaults: object;
  arrayEncoding: ArrayEncoding;
}

function toHttpRequest(
  { method, path, paramsFormat, defaults, arrayEncoding }: OperationSettings,
  params: unknown,
): Omit<HttpRequest, 'method'> {
  if (paramsFormat === 'none') return { path, query: defaults };
  if (paramsFormat === 'multipart') return { path, body: toFormData(params) };
  if (paramsFormat === 'json') {
    const { filledPath, otherFields } = fillPath(path, Object.entries(isPlainObject(params) ? params : {}));
    return { path: filledPath, body: JSON.stringify(Object.fromEntries(otherFields)), headers: JSON_CONTENT };
  }
  const { filledPath, otherFields } = fillPath(path, [...toUrlSearchParams(params, arrayEncoding)]);
  const searchParams = toUrlSearchParams(defaults, arrayEncoding);
  // Replace the defaults. This takes two loops, because a list has several entries with the same key.
  for (const [key] of otherFields) searchParams.delete(key);
  for (const [key, value] of otherFields) searchParams.append(key, value);
  if (paramsFormat === 'form') return { path: filledPath, body: stringifyUrlSearchParams(searchParams) };
  // POST and PATCH requests without a body also need the JSON content type.
  return { path: filledPath, query: searchParams, headers: method === 'GET' ? {} : JSON_CONTENT };
}

function fillPath<Value>(path: string, fields: [string, Value][]) {
  const isInPath = ([name]: [string, Value]) => path.includes(`{${name}}`);
  const replaceField = (filled: string, [name, value]: [string, Value]) =>
    filled.replace(`{${name}}`, () => encodeURIComponent(String(value)));
  return {
    filledPath: fields.filter(isInPath).reduce(replaceField, path),
    otherFields: fields.filter((field) => !isInPath(field)),
  };
}
