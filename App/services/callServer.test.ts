import { runSaga } from 'redux-saga';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { crashReports } from '@/platform/crashReports.web';
import { updateConnectionStatus } from '@/utils/connection';
import { registerFlashMessageHost } from '@/utils/flash';
import { callServer } from './callServer';
import { type ApiOperation, createEndpointBuilders } from './endpoints';
import { createHttpClient } from './http';
import { createAPI } from './MainClient';
import { unknown } from './records/schema';

const SOMETHING = 'Something went wrong!';
const api = createAPI('https://site.test/api/v4/');
const { post } = createEndpointBuilders(
  createHttpClient({ baseURL: 'https://site.test/', headers: {}, arrayEncoding: 'indexed' }),
);
const fetchMock = vi.fn<typeof fetch>();
const flashes: string[] = [];
const actions: unknown[] = [];
let authToken = '';

registerFlashMessageHost(({ message }) => flashes.push(message));
vi.stubGlobal('fetch', fetchMock);
vi.spyOn(console, 'warn').mockReturnValue();

beforeEach(async () => {
  await Promise.resolve();
  updateConnectionStatus(true);
  authToken = '';
});
afterEach(() => {
  fetchMock.mockReset();
  for (const list of [flashes, actions, crashReports.reports]) list.length = 0;
});

const mockResponse = (status: number, body: unknown) =>
  fetchMock.mockResolvedValue(new Response(typeof body === 'string' ? body : JSON.stringify(body), { status }));

const io = {
  onError: () => {},
  dispatch: (action: unknown) => actions.push(action),
  getState: () => ({ auth: { authToken } }),
};
const runCall = (...args: Parameters<typeof callServer>) => runSaga(io, callServer, ...args).toPromise();
const getError = (...args: Parameters<typeof callServer>) =>
  runCall(...args).then(
    () => undefined,
    (error) => error,
  );

test.each([
  [200, { status: true, user: 1 }],
  [200, { status: 'false' }],
  [201, [1, 2]],
  [200, 'Done'],
])('%i %j is a success, and the body is returned unchanged', async (status, body) => {
  mockResponse(status, body);
  expect(await runCall(post('any', unknown), {})).toEqual({ error: false, res: body, statusCode: status });
});

test.each([
  [200, { status: false, message: 'Refused' }, 'Refused'],
  [200, { status: false }, SOMETHING],
  [400, { error: { message: 'Inner' }, messages: ['Outer'] }, 'Inner'],
  [404, { messages: [], message: 'Unheard' }, SOMETHING],
  [422, { messages: [{ message: 'First' }, 'Second'] }, 'First'],
  [422, { msg: 'Short', errors: ['Long'] }, 'Short'],
  [422, { errors: ['Long'] }, 'Long'],
  [400, 'Plain words', 'Plain words'],
  [502, ' <html>Bad gateway</html>', SOMETHING],
  [200, '<!DOCTYPE html><html>Back soon</html>', SOMETHING],
  [200, { status: false, message: { code: 7 } }, SOMETHING],
  [200, { message: 'Back at five' }, 'Back at five', ', invalid: token'],
  [500, '', 'Server is not available.'],
  [404, '', SOMETHING],
])('%i %j fails with "%s"', async (status, body, message, reason = '') => {
  mockResponse(status, body);
  expect(await getError(api.login, {}, true)).toMatchObject({ error: true, message, statusCode: status });
  expect(flashes).toEqual([message]);
  // The crash report contains the request, but not the server's message, which may hold personal data.
  expect(crashReports.reports.map(String)).toEqual([
    `CustomError: ${status} POST https://site.test/api/v4/login${reason}`,
  ]);
});

test('an operation from outside this repository also fails for `status: false` in the body', async () => {
  const operation: ApiOperation = async () => ({ ok: true, status: 200, data: { status: false, message: 'Refused' } });
  expect(await getError(operation)).toMatchObject({ message: 'Refused', statusCode: 200 });
});

test('an unreachable server has its own message, which is only shown if `showError` is set', async () => {
  fetchMock.mockRejectedValue(new TypeError('fetch failed'));
  expect(await getError(api.login, {})).toMatchObject({ message: 'Server is not available.' });
  expect(flashes).toEqual([]);
  expect(crashReports.reports.map(String)).toEqual([
    'CustomError: CONNECTION_ERROR POST https://site.test/api/v4/login',
  ]);
});

test('a failure without a message has the default message of the caller', async () => {
  mockResponse(404, '');
  const error = await getError(api.login, {}, false, false, '', undefined, 'Not signed in');
  expect(error).toMatchObject({ message: 'Not signed in' });
});

test('nothing is sent while offline', async () => {
  updateConnectionStatus(false);
  const offline = { statusCode: 503, message: 'Network Error. No internet connection.' };
  expect(await getError(api.login, {}, true)).toMatchObject(offline);
  expect(fetchMock).not.toHaveBeenCalled();
  expect(flashes).toEqual([offline.message]);
  expect(crashReports.reports).toHaveLength(1);
});

test('the error contains the data of the failed response', async () => {
  mockResponse(403, { data: null, verification_status: false });
  expect(await getError(api.createAd, {})).toMatchObject({ data: null, verification_status: false });
  mockResponse(403, { message: 'No' });
  expect(await getError(api.createAd, {})).toMatchObject({ data: {}, verification_status: undefined });
});

test('a 401 signs out only if it comes from our own back ends and for the current token', async () => {
  const get401Actions = async (operation: ApiOperation) => {
    actions.length = 0;
    mockResponse(401, '<html>Who are you?</html>');
    await getError(operation, {});
    await new Promise((resolve) => setTimeout(resolve));
    return actions;
  };
  expect(await get401Actions(api.updateProfile)).toEqual([]);
  authToken = 'new';
  api.setHeader('Authorization', 'Bearer old');
  expect(await get401Actions(api.updateProfile)).toEqual([]);
  api.setHeader('Authorization', 'Bearer new');
  expect(await get401Actions(api.elasticSearch)).toEqual([]);
  expect(await get401Actions(api.updateProfile)).toEqual([{ type: 'LOGOUT_REQUEST' }]);
});

type ListSettings = [arrayKey?: string, id?: unknown, defaultMessage?: string, sameKey?: boolean];

test.each<[encoding: string, settings: ListSettings, sent: string]>([
  ['with indexed keys', [], 'adIds%5B0%5D=5&adIds%5B1%5D=7&q=a%20b%26c&zero=0'],
  ['under one key', ['ids'], 'ids=5&ids=7&q=a%20b%26c&zero=0'],
  ['under its own key', ['ids', undefined, undefined, true], 'adIds=5&adIds=7&q=a%20b%26c&zero=0'],
])('a list is sent %s, and missing values are left out', async (_, settings, sent) => {
  mockResponse(200, { items: [] });
  const params = { adIds: [5, 7], q: 'a b&c', missing: undefined, nothing: null, zero: 0 };
  await runCall(api.getFavoriteListing, params, false, true, ...settings);
  expect(fetchMock.mock.calls[0]?.[1]?.body).toBe(sent);
});
