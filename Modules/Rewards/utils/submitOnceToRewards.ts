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
 * Creates an offer or gift with `send`. If the response gets lost, the next attempt with the same `content` first calls
 * `findSimilar`, to search for one that the server has already created. Shows errors and then returns undefined.
 */
export async function submitOnceToRewards<ResponseData>({
  content,
  findSimilar,
  send,
}: SendOptions<ResponseData>): Promise<ResponseData | undefined> {
  // `submitOnce` is a saga, so it needs callbacks that return effects instead of promises.
  const submission = {
    target: 'rewards',
    content,
    findSimilar: findSimilar && (() => call(findSimilar)),
    send: () => call(send),
  };
  // Errors are handled below, so turn off redux-saga's own logging of them.
  const onError = () => {};
  try {
    return await runSaga({ onError }, submitOnce<ResponseData>, submission).toPromise();
  } catch (failure) {
    // Errors without `data` are bugs, or requests that were cancelled because the user signed out.
    if (!getObjectProperty(failure, 'data')) throw failure;
    showErrorMessage(getQueryErrorMessage(failure));
    return undefined;
  }
}
