import { hasFailedStatus } from './failures';
import { toFormData } from './formData';
import type { HttpClient, HttpRequest, HttpResponse } from './http';
import { allowEmptyResponse, type Schema } from './records/schema';
import { type ArrayEncoding, isPlainObject, stringifyUrlSearchParams, toUrlSearchParams } from './requestParams';

/** Sends a request with `params` to a back end. The second argument is only for `refreshToken`: the expired token. */
export type ApiOperation<Data = unknown> = (params?: object | null, id?: unknown) => Promise<HttpResponse<Data>>;

type Method = 'GET' | 'POST' | 'PATCH';

/** How a request sends its parameters. 'none' ignores them. */
type ParamsFormat = 'none' | 'query' | 'form' | 'json' | 'multipart';

type DefaultQuery = Record<string, string | number>;

const JSON_CONTENT = { 'Content-Type': 'application/json' };

/**
 * Creates the functions `get`, `post` and `patch`, which define the operations of a REST client:
 * `deleteAd: post('delete-ad', statusResponseSchema)`. A path can contain parameters, such as `ads/{id}`.
 */
export function createEndpointBuilders(http: HttpClient) {
  const { arrayEncoding } = http;

  function defineOperation<Data>(schema: Schema<Data>, settings: Omit<OperationSettings, 'arrayEncoding'>) {
    const responseSchema = rejectFailedStatus(schema);
    return (params?: object | null): Promise<HttpResponse<Data>> =>
      http.request(toHttpRequest({ ...settings, arrayEncoding }, params), responseSchema);
  }

  return {
    get<Data>(path: string, schema: Schema<Data>, paramsFormat: 'query' | 'none' = 'query', defaults?: DefaultQuery) {
      return defineOperation(schema, { method: 'GET', path, paramsFormat, defaults });
    },
    post<Data>(path: string, schema: Schema<Data>, paramsFormat: ParamsFormat = 'form') {
      return defineOperation(schema, { method: 'POST', path, paramsFormat });
    },
    patch<Data>(path: string, schema: Schema<Data>, paramsFormat: ParamsFormat = 'query') {
      return defineOperation(schema, { method: 'PATCH', path, paramsFormat });
    },
  };
}

/** Makes a response schema also reject `status: false`, by returning undefined as for any invalid response. */
function rejectFailedStatus<Data>(schema: Schema<Data>): Schema<Data> {
  const parse = allowEmptyResponse(schema);
  return (body) => (hasFailedStatus(body) ? undefined : parse(body));
}

interface OperationSettings {
  method: Method;
  path: string;
  paramsFormat: ParamsFormat;
  /** Query parameters that apply unless the caller's parameters replace them. */
  defaults?: DefaultQuery;
  arrayEncoding: ArrayEncoding;
}

/** Creates a request with `params` in the given format. 'json', 'form' and 'query' also fill parameters in the path. */
function toHttpRequest(
  { method, path, paramsFormat, defaults = {}, arrayEncoding }: OperationSettings,
  params: unknown,
): HttpRequest {
  if (paramsFormat === 'none') return { method, path, query: defaults };
  if (paramsFormat === 'multipart') return { method, path, body: toFormData(params) };
  if (paramsFormat === 'json') {
    const { filledPath, otherFields } = fillPath(path, Object.entries(isPlainObject(params) ? params : {}));
    return { method, path: filledPath, body: JSON.stringify(Object.fromEntries(otherFields)), headers: JSON_CONTENT };
  }
  const { filledPath, otherFields } = fillPath(path, [...toUrlSearchParams(params, arrayEncoding)]);
  if (paramsFormat === 'form') {
    return { method, path: filledPath, body: stringifyUrlSearchParams(new URLSearchParams(otherFields)) };
  }
  const query = addDefaults(otherFields, [...toUrlSearchParams(defaults, arrayEncoding)]);
  // POST and PATCH requests without a body also need the JSON content type.
  const headers = method === 'GET' ? {} : JSON_CONTENT;
  return { method, path: filledPath, query, headers };
}

type QueryFields = [name: string, value: string][];

/** Creates a query from the fields and from those defaults whose names the fields don't contain. */
function addDefaults(fields: QueryFields, defaults: QueryFields) {
  const names = fields.map(([name]) => name);
  const missingDefaults = defaults.filter(([name]) => !names.includes(name));
  return new URLSearchParams([...missingDefaults, ...fields]);
}

/** Replaces parameters in the path, such as `{id}`, by the fields with these names. Returns the remaining fields. */
function fillPath<Value>(path: string, fields: [name: string, value: Value][]) {
  let filledPath = path;
  const otherFields: typeof fields = [];
  for (const [name, value] of fields) {
    const isInPath = path.includes(`{${name}}`);
    if (isInPath) filledPath = filledPath.replace(`{${name}}`, () => encodeURIComponent(String(value)));
    else otherFields.push([name, value]);
  }
  return { filledPath, otherFields };
}
