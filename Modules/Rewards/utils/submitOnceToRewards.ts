import { runSaga } from 'redux-saga';
import { call } from 'typed-redux-saga';
import { getQueryErrorMessage } from '@/services/queryErrors';
import { submitOnce } from '@/services/submitOnce';
import { showErrorMessage } from '@/utils/flash';
import { getObjectProperty } from '@/utils/ValueHelpers';

interface SendOptions<Answer> {
  what: object;
  alike?: () => Promise<ReadonlyMap<number, NonNullable<Answer>> | undefined>;
  send: () => Promise<Answer>;
}

/**
 * Creates an offer or gift with `send`. If the response gets lost, the next attempt first calls `alike` to search for
 * an offer or gift that the server has already created. After an error, it shows the message and returns undefined.
 */
export async function submitOnceToRewards<Answer>({
  what,
  alike,
  send,
}: SendOptions<Answer>): Promise<Answer | undefined> {
  // Errors are handled below, so turn off redux-saga's own logging of them.
  const onError = () => {};
  const options = { to: 'rewards', what, alike: alike && (() => call(alike)), send: () => call(send) };
  try {
    return await runSaga({ onError }, submitOnce<Answer>, options).toPromise();
  } catch (failure) {
    // Errors without `data` are bugs, or requests that were cancelled because the user signed out.
    if (!getObjectProperty(failure, 'data')) throw failure;
    showErrorMessage(getQueryErrorMessage(failure));
    return undefined;
  }
}
