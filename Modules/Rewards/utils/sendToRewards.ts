import { runSaga } from 'redux-saga';
import { call } from 'typed-redux-saga';
import { textOf } from '@/services/queryFailures';
import { sendOnce } from '@/services/sendOnce';
import { showErrorMessage } from '@/utils/flash';
import { memberOf } from '@/utils/ValueHelpers';

interface Sending<Answer> {
  what: object;
  alike?: () => Promise<ReadonlyMap<number, NonNullable<Answer>> | undefined>;
  send: () => Promise<Answer>;
}

/** `sendOnce`, for the screens of the rewards market. Answers nothing when it failed, and the user knows why. */
export async function sendToRewards<Answer>({ what, alike, send }: Sending<Answer>): Promise<Answer | undefined> {
  // A failure comes back by the promise.
  const onError = () => {};
  const sending = { to: 'rewards', what, alike: alike && (() => call(alike)), send: () => call(send) };
  try {
    return await runSaga({ onError }, sendOnce<Answer>, sending).toPromise();
  } catch (failure) {
    // What has no text was given up as its user signed out, or is no server's fault.
    if (!memberOf(failure, 'data')) throw failure;
    showErrorMessage(textOf(failure));
    return undefined;
  }
}
