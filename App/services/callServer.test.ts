import { runSaga } from 'redux-saga';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { crashReports } from '@/platform/crashReports.web';
import { updateConnectionStatus } from '@/utils/connection';
import { hostFlashMessages } from '@/utils/flash';
import { callServer } from './callServer';
import { endpoints, type Operation } from './endpoints';
import { createHttp } from './http';
import { createAPI } from './MainClient';
import { anything } from './records/readers';

const SOMETHING = 'Something went wrong!';
const api = createAPI('https://site.test/api/v4/');
const { post } = endpoints(createHttp({ baseURL: 'https://site.test/', headers: {}, lists: 'indexed' }));
const fetched = vi.fn<typeof fetch>();
const flashes: string[] = [];
const actions: unknown[] = [];
let authToken = '';

hostFlashMessages(({ message }) => flashes.push(message));
vi.stubGlobal('fetch', fetched);
vi.spyOn(console, 'warn').mockReturnValue();

beforeEach(async () => {
  await Promise.resolve();
  updateConnectionStatus(true);
  authToken = '';
});
afterEach(() => {
  fetched.mockReset();
  for (const list of [flashes, actions, crashReports.reports]) list.length = 0;
});

const answers = (status: number, body: unknown) =>
  fetched.mockResolvedValue(new Response(typeof body === 'string' ? body : JSON.stringify(body), { status }));

const io = {
  onError: () => {},
  dispatch: (action: unknown) => actions.push(action),
  getState: () => ({ auth: { authToken } }),
};
const ask = (...args: Parameters<typeof callServer>) => runSaga(io, callServer, ...args).toPromise();
const failureOf = (...args: Parameters<typeof callServer>) =>
  ask(...args).then(
    () => undefined,
    (error) => error,
  );

test.each([
  [200, { status: true, user: 1 }],
  [200, { status: 'false' }],
  [201, [1, 2]],
  [200, 'Done'],
])('%i %j is a success, and the body comes as it is', async (status, body) => {
  answers(status, body);
  expect(await ask(post('any', anything), {})).toEqual({ error: false, res: body, statusCode: status });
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
  [200, { message: 'Back at five' }, 'Back at five'],
  [500, '', 'Server is not available.'],
  [404, '', SOMETHING],
])('%i %j fails with "%s"', async (status, body, message) => {
  answers(status, body);
  expect(await failureOf(api.login, {}, true)).toMatchObject({ error: true, message, statusCode: status });
  expect(flashes).toEqual([message]);
  // A report says what failed, and nothing of the server's words.
  expect(crashReports.reports.map(String)).toEqual([`CustomError: ${status} POST https://site.test/api/v4/login`]);
});

test('a server that cannot be reached has a text of its own, and no flash unless one is asked for', async () => {
  fetched.mockRejectedValue(new TypeError('fetch failed'));
  expect(await failureOf(api.login, {})).toMatchObject({ message: 'Server is not available.' });
  expect(flashes).toEqual([]);
});

test('off line nothing is sent', async () => {
  updateConnectionStatus(false);
  const offline = { statusCode: 503, message: 'Network Error. No internet connection.' };
  expect(await failureOf(api.login, {}, true)).toMatchObject(offline);
  expect(fetched).not.toHaveBeenCalled();
  expect(flashes).toEqual([offline.message]);
  expect(crashReports.reports).toHaveLength(1);
});

test('a refusal hands on what came with it', async () => {
  answers(403, { data: null, verification_status: false });
  expect(await failureOf(api.createAd, {})).toMatchObject({ data: null, verification_status: false });
  answers(403, { message: 'No' });
  expect(await failureOf(api.createAd, {})).toMatchObject({ data: {}, verification_status: undefined });
});

test("only our back ends' 401 signs out, and only one for the token that is held", async () => {
  const refused = async (operation: Operation) => {
    actions.length = 0;
    answers(401, '<html>Who are you?</html>');
    await failureOf(operation, {});
    await new Promise((resolve) => setTimeout(resolve));
    return actions;
  };
  expect(await refused(api.updateProfile)).toEqual([]);
  authToken = 'new';
  api.setHeader('Authorization', 'Bearer old');
  expect(await refused(api.updateProfile)).toEqual([]);
  api.setHeader('Authorization', 'Bearer new');
  expect(await refused(api.elasticSearch)).toEqual([]);
  expect(await refused(api.updateProfile)).toEqual([{ type: 'LOGOUT_REQUEST' }]);
});

test.each([
  ['indexed by itself', ['', undefined, undefined, false], 'adIds%5B0%5D=5&adIds%5B1%5D=7&q=a%20b%26c&zero=0'],
  ['under one key', ['ids', undefined, undefined, false], 'ids=5&ids=7&q=a%20b%26c&zero=0'],
  ['under its own key', ['ids', undefined, undefined, true], 'adIds=5&adIds=7&q=a%20b%26c&zero=0'],
] as const)('a list goes out %s, and what has no value stays home', async (_, [arrayKey, id, text, sameKey], sent) => {
  answers(200, { items: [] });
  const params = { adIds: [5, 7], q: 'a b&c', missing: undefined, nothing: null, zero: 0 };
  await ask(api.getFavoriteListing, params, false, true, arrayKey, id, text, sameKey);
  expect(fetched.mock.calls[0]?.[1]?.body).toBe(sent);
});
