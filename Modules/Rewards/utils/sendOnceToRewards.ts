import { runSaga } from 'redux-saga';
import { call } from 'typed-redux-saga';
import { getQueryErrorMessage } from '@/services/queryErrors';
import { sendOnce } from '@/services/sendOnce';
import { showErrorMessage } from '@/utils/flash';
import { getMember } from '@/utils/ValueHelpers';

interface SendOptions<Answer> {
  what: object;
  alike?: () => Promise<ReadonlyMap<number, NonNullable<Answer>> | undefined>;
  send: () => Promise<Answer>;
}

/** `sendOnce` for the rewards module. If it fails, it shows the error message and returns undefined. */
export async function sendOnceToRewards<Answer>({
  what,
  alike,
  send,
}: SendOptions<Answer>): Promise<Answer | undefined> {
  // By default redux-saga also logs errors to the console, but they are handled below.
  const onError = () => {};
  const options = { to: 'rewards', what, alike: alike && (() => call(alike)), send: () => call(send) };
  try {
    return await runSaga({ onError }, sendOnce<Answer>, options).toPromise();
  } catch (failure) {
    // Errors without `data` are bugs, or requests that were cancelled because the user signed out.
    if (!getMember(failure, 'data')) throw failure;
    showErrorMessage(getQueryErrorMessage(failure));
    return undefined;
  }
}
