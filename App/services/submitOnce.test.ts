import { runSaga } from 'redux-saga';
import { call } from 'typed-redux-saga';
import { beforeEach, expect, test, vi } from 'vitest';
import { CustomError } from '@/utils/CustomError';
import { ServerCallError } from './callServer';
import { setStore } from './storeHolder';
import { submitOnce, uploadedFiles } from './submitOnce';

/** Ids of the similar ads that exist, undefined for an incomplete list, or the error of the search. */
type SearchResult = readonly number[] | CustomError | undefined;

const connectionError = new CustomError(0, 'No answer came.');
const serverError = new CustomError(500, 'The server broke.');
const validationError = new CustomError(422, 'The server refused.');
const rejectionWithStatus200 = new CustomError(200, 'The server refused, and called it a success.');
const errorPage = new ServerCallError({ ok: false, status: 200 }, 'An error page came.');

let isOffline = false;

beforeEach(() => {
  vi.useFakeTimers();
  setStore({ getState: () => ({ auth: {} }), dispatch: vi.fn() });
  isOffline = false;
});

/** Submits an ad. The request returns `result`, or throws it if it is an error. */
async function submit(title: string, searchResult: SearchResult, result: string | CustomError) {
  const search = async () => {
    await undefined;
    // When the connection breaks, all running requests fail.
    if (isOffline) throw connectionError;
    if (searchResult instanceof CustomError) throw searchResult;
    return searchResult && new Map(searchResult.map((number) => [number, 'found']));
  };
  const send = async () => {
    isOffline = result === connectionError;
    if (result instanceof CustomError) throw result;
    return result;
  };
  const submission = {
    target: 'a server',
    content: { what: title },
    findSimilar: () => call(search),
    send: () => call(send),
  };
  const outcome = await runSaga({ onError: vi.fn() }, submitOnce<string>, submission)
    .toPromise()
    .catch(({ message }) => message);
  isOffline = false;
  return outcome;
}

test.each<
  [when: string, first: CustomError | string, before: SearchResult, now: SearchResult, second: string, hours?: number]
>([
  ['only the response was lost', connectionError, [7], [7, 9], 'found'],
  ['the server failed after saving it', serverError, [], [9], 'found'],
  ['an error page came instead of the response', errorPage, [7], [7, 9], 'found'],
  ['it was posted, and the user posts another one', 'sent', [7], [7, 9], 'sent'],
  ['it never arrived', connectionError, [7], [7], 'sent'],
  ['an older ad is listed again', connectionError, [7], [7, 3], 'sent'],
  ['it was rejected, and a similar ad was posted on another device', validationError, [7], [7, 9], 'sent'],
  ['it was rejected with status 200', rejectionWithStatus200, [7], [7, 9], 'sent'],
  ['the existing ads could not be loaded before', connectionError, connectionError, [9], 'sent'],
  ['the list of existing ads was incomplete', connectionError, undefined, [9], 'sent'],
  ['more than a day has passed', connectionError, [7], [7, 9], 'sent', 25],
  ['the existing ads can no longer be loaded', connectionError, [7], validationError, 'sent'],
  ['the connection is still down', connectionError, [7], connectionError, 'No answer came.'],
])(
  'an ad is sent again unless a failed attempt has created it: %s',
  async (title, firstResult, adsBefore, adsAfter, expected, hours = 1) => {
    await submit(title, adsBefore, firstResult);
    const change = { target: 'a server', content: { price: 1 }, send: () => call(() => 'changed') };
    await runSaga({}, submitOnce<string>, change).toPromise();
    await vi.advanceTimersByTimeAsync(hours * 3_600_000);
    expect(await submit(title, adsAfter, 'sent')).toBe(expected);
  },
);

test('a different new ad is not mistaken for one that never arrived', async () => {
  await submit('a sofa', [7], connectionError);
  await submit('a green sofa', connectionError, 'sent');
  expect(await submit('a sofa', [7, 9], 'sent')).toBe('sent');
});

test('a retry reuses uploaded files, but other submissions do not', async () => {
  const uploadCounts: number[] = [];
  const submitTo = (target: string, result: string | CustomError) => {
    const send = async () => {
      uploadCounts.push(uploadedFiles.size);
      uploadedFiles.set('file:///sofa.jpg', { fid: 1 });
      if (result instanceof CustomError) throw result;
      return result;
    };
    const submission = { target, content: {}, send: () => call(send) };
    return runSaga({ onError: vi.fn() }, submitOnce<string>, submission)
      .toPromise()
      .catch(() => undefined);
  };
  await submitTo('the main site', connectionError);
  await submitTo('the main site', 'sent');
  await submitTo('the main site', connectionError);
  await submitTo('another back end', 'sent');
  expect(uploadCounts).toEqual([0, 1, 0, 0]);
});
