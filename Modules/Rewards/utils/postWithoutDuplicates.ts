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

/**
 * Sends a new offer or gift. If a response gets lost, the next attempt first looks for the earlier post (`alike`), so
 * that nothing is posted twice. After an error, it shows the message and returns undefined.
 */
export async function postWithoutDuplicates<Answer>({
  what,
  alike,
  send,
}: SendOptions<Answer>): Promise<Answer | undefined> {
  // Errors are handled below, so turn off redux-saga's own logging of them.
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
