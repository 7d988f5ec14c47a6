import { runSaga } from 'redux-saga';
import { call } from 'typed-redux-saga';
import { getQueryErrorMessage } from '@/services/queryErrors';
import { submitOnce } from '@/services/submitOnce';
import { showErrorMessage } from '@/utils/flash';
import { getObjectProperty } from '@/utils/ValueHelpers';

interface SendOptions<ResponseData> {
  /** The submitted form. An attempt with the same content counts as a retry. */
  content: object;
  /**
   * Loads the user's similar offers or gifts: a map from their ids to the responses that `send` would have returned for
   * them. Returns undefined if the list may be incomplete.
   */
  findSimilar?: () => Promise<ReadonlyMap<number, NonNullable<ResponseData>> | undefined>;
  send: () => Promise<ResponseData>;
}

/**
 * Creates an offer or gift with `send`. If the response gets lost, the next attempt first calls `findSimilar` to
 * search for one that the server has already created. After an error, it shows the message and returns undefined.
 */
export async function submitOnceToRewards<ResponseData>({
  content,
  findSimilar,
  send,
}: SendOptions<ResponseData>): Promise<ResponseData | undefined> {
  // Errors are handled below, so turn off redux-saga's own logging of them.
  const onError = () => {};
  const options = {
    target: 'rewards',
    content,
    findSimilar: findSimilar && (() => call(findSimilar)),
    send: () => call(send),
  };
  try {
    return await runSaga({ onError }, submitOnce<ResponseData>, options).toPromise();
  } catch (failure) {
    // Errors without `data` are bugs, or requests that were cancelled because the user signed out.
    if (!getObjectProperty(failure, 'data')) throw failure;
    showErrorMessage(getQueryErrorMessage(failure));
    return undefined;
  }
}
