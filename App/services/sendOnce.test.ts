import { runSaga } from 'redux-saga';
import { call } from 'typed-redux-saga';
import { beforeEach, expect, test, vi } from 'vitest';
import { CustomError } from '@/utils/CustomError';
import { ServerCallError } from './callServer';
import { sendOnce } from './sendOnce';
import { setStore } from './storeHolder';

/** The numbers of those like it that are there, or why nobody knows. */
type Seen = readonly number[] | CustomError | undefined;

const lost = new CustomError(0, 'No answer came.');
const broken = new CustomError(502, 'The server broke.');
const refused = new CustomError(422, 'The server refused.');
const politelyRefused = new CustomError(200, 'The server refused, and called it a success.');
const unreadable = new ServerCallError({ ok: false, status: 200 }, 'An error page came.');

let isDown = false;

beforeEach(() => {
  vi.useFakeTimers();
  setStore({ getState: () => ({ auth: {} }), dispatch: vi.fn() });
  isDown = false;
});

/** The user sends something, which ends with a text, or with the reason why it failed. */
async function tap(what: string, seen: Seen, end: string | CustomError) {
  const look = async () => {
    await undefined;
    // A line that breaks takes along all that is under way.
    if (isDown) throw lost;
    if (seen instanceof CustomError) throw seen;
    return seen && new Map(seen.map((number) => [number, 'found']));
  };
  const send = async () => {
    isDown = end === lost;
    if (end instanceof CustomError) throw end;
    return end;
  };
  const sending = { to: 'a server', what: { what }, alike: () => call(look), send: () => call(send) };
  const outcome = await runSaga({ onError: vi.fn() }, sendOnce<string>, sending)
    .toPromise()
    .catch(({ message }) => message);
  isDown = false;
  return outcome;
}

test.each<[when: string, first: CustomError, before: Seen, now: Seen, second: string, hours?: number]>([
  ['only its answer was lost', lost, [7], [7, 9], 'found'],
  ['the server broke after it had come', broken, [], [9], 'found'],
  ['an error page came in place of its answer', unreadable, [7], [7, 9], 'found'],
  ['it never came', lost, [7], [7], 'sent'],
  ['an older one stands there again', lost, [7], [7, 3], 'sent'],
  ['it was refused, and another one came from elsewhere', refused, [7], [7, 9], 'sent'],
  ['it was refused with a status of success', politelyRefused, [7], [7, 9], 'sent'],
  ['nobody knows what was there before', lost, lost, [9], 'sent'],
  ['not all that was there before could be seen', lost, undefined, [9], 'sent'],
  ['a day has passed', lost, [7], [7, 9], 'sent', 25],
  ['what is there cannot be seen any more', lost, [7], refused, 'sent'],
  ['the line is still down', lost, [7], lost, 'No answer came.'],
])('what seemed to fail is sent again unless it is there: %s', async (when, first, before, now, second, hours = 1) => {
  await tap(when, before, first);
  const change = { to: 'a server', what: { price: 1 }, send: () => call(() => 'changed') };
  await runSaga({}, sendOnce<string>, change).toPromise();
  await vi.advanceTimersByTimeAsync(hours * 3_600_000);
  expect(await tap(when, now, 'sent')).toBe(second);
});

test('another new one passes for none that never came', async () => {
  await tap('a sofa', [7], lost);
  await tap('a green sofa', lost, 'sent');
  expect(await tap('a sofa', [7, 9], 'sent')).toBe('sent');
});
