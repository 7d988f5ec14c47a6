import { call, delay, race, type SagaGenerator } from 'typed-redux-saga';
import { crashReports } from '@/platform/crashReports';
import { storage } from '@/platform/storage';
import { getObjectProperty } from '@/utils/ValueHelpers';
import type { Id } from './records/schema';
import { getStore, type PartialRootState } from './storeHolder';

interface UploadedFile {
  path?: string;
  fid?: Id;
  width?: Id;
  height?: Id;
}

/** Files that were uploaded for the current submission, keyed by local URI. A retry doesn't upload them again. */
export const uploadedFiles = new Map<string, UploadedFile>();
let uploadTarget = '';

/** A new ad, offer or gift whose request has no response yet. The server may or may not have created it. */
interface PendingSubmission {
  /** Hash of the submission, from `hashSubmission`. */
  mark: number;
  at: number;
  /**
   * The highest id among the user's similar ads, offers or gifts before the submission. If a retry finds one with a
   * higher id, the server has already created it.
   */
  highest: number;
}
let pendingSubmission: PendingSubmission | undefined;

const STORAGE_KEY = 'unanswered';
const DAY_MS = 24 * 60 * 60 * 1000;
/** Time limit for `saveHighestId`, so that a slow response doesn't hold up the submission. */
const SEARCH_TIMEOUT_MS = 3000;

/** Also persists the pending submission, because the OS may kill the app before the response. */
function savePendingSubmission(submission: PendingSubmission) {
  pendingSubmission = submission;
  storage.set(STORAGE_KEY, JSON.stringify(submission)).catch(crashReports.record);
}

function clearPendingSubmission() {
  pendingSubmission = undefined;
  storage.remove(STORAGE_KEY).catch(crashReports.record);
}

async function loadPendingSubmission(): Promise<PendingSubmission | undefined> {
  try {
    return JSON.parse((await storage.get(STORAGE_KEY)) ?? '');
  } catch {
    return undefined;
  }
}

/**
 * Returns a hash of a submission's target, user and content, to recognise a retry. For a local file, the hash only
 * includes its name, because the folder may change when the app restarts.
 */
function hashSubmission(target: string, content: object) {
  const { auth } = getStore().getState() as PartialRootState;
  const text = JSON.stringify([target, auth.auth?.uid, content], (name, value) =>
    name === 'uri' ? String(value).split('/').at(-1) : value,
  );
  let hash = 0;
  for (const letter of text) hash = (hash * 31 + (letter.codePointAt(0) ?? 0)) % 2 ** 32;
  return hash;
}

/**
 * Loads the user's ads, offers or gifts that are similar to the new one, for example with the same title. Returns a map
 * from their ids to the responses that `send` would have returned for them. Returns undefined if the list may be
 * incomplete.
 */
type FindSimilar<Data> = () => SagaGenerator<ReadonlyMap<number, NonNullable<Data>> | undefined>;

interface Submission<Data> {
  target: string;
  /** The submitted form. If the user changes it before a retry, the retry counts as a new submission. */
  content: object;
  /**
   * For a new ad: used to find out whether an earlier attempt has already created it. Without this function, a retry
   * always sends the request again.
   */
  findSimilar?: FindSimilar<Data>;
  /** Sends the request, and throws an error if it fails. Returns undefined if nothing was sent. */
  send: () => SagaGenerator<Data>;
}

/**
 * Submits an ad, offer or gift without creating a duplicate. If the response gets lost, the server may have created the
 * ad, so a retry searches for it before sending the request again.
 */
export function* submitOnce<Data>({ target, content, findSimilar, send }: Submission<Data>): SagaGenerator<Data> {
  // Uploaded files belong to one back end and category, so another target can't use them.
  if (uploadTarget !== target) uploadedFiles.clear();
  uploadTarget = target;

  const hash = hashSubmission(target, content);
  // On the first attempt, this finds nothing, and saves the submission as pending.
  const created = findSimilar && (yield* findCreated(hash, findSimilar));

  // Editing an existing ad must not clear the pending submission of a new one, which has a different hash.
  const clearIfPending = () => {
    if (pendingSubmission?.mark === hash) clearPendingSubmission();
  };
  try {
    const response = created ?? (yield* send());
    if (response) uploadedFiles.clear();
    clearIfPending();
    return response;
  } catch (error) {
    if (isRejection(error)) clearIfPending();
    throw error;
  }
}

/**
 * On the first attempt, saves the highest id among the user's ads. On a retry, an ad with a higher id must come from an
 * earlier attempt, so the response for it is returned.
 */
function* findCreated<Data>(hash: number, findSimilar: FindSimilar<Data>): SagaGenerator<Data | undefined> {
  pendingSubmission ??= yield* call(loadPendingSubmission);
  const isRetry = pendingSubmission?.mark === hash && Date.now() - pendingSubmission.at < DAY_MS;
  if (pendingSubmission && isRetry) return yield* findWithIdAbove(pendingSubmission.highest, findSimilar);
  // A retry of the previous form must not mistake the ad that is created now for its own.
  clearPendingSubmission();
  // Don't hold up the submission if this response is slow.
  yield* race([call(saveHighestId, hash, findSimilar), delay(SEARCH_TIMEOUT_MS)]);
  return undefined;
}

/**
 * Saves the highest id among the user's existing ads. If the new ad is created, but its response gets lost, a retry
 * recognises the ad by its higher id.
 */
function* saveHighestId(hash: number, findSimilar: FindSimilar<unknown>) {
  try {
    const existingById = yield* findSimilar();
    // If the list may be incomplete, save nothing, because a retry could mistake an older ad for the new one.
    if (!existingById) return;
    const highestId = Math.max(0, ...existingById.keys());
    savePendingSubmission({ mark: hash, at: Date.now(), highest: highestId });
  } catch {
    // Submit the ad anyway, although a retry may then create a duplicate.
  }
}

/** Returns the response for an ad that was created after the first attempt. If there is none, the ad is sent again. */
function* findWithIdAbove<Data>(highestId: number, findSimilar: FindSimilar<Data>): SagaGenerator<Data | undefined> {
  try {
    const responsesById = (yield* findSimilar()) ?? [];
    for (const [id, response] of responsesById) {
      if (id > highestId) return response;
    }
    return undefined;
  } catch (error) {
    const isServerUnreachable = !getStatus(error);
    // Sending the ad again would fail, too.
    if (isServerUnreachable) throw error;
    return undefined;
  }
}

/**
 * Whether the server has rejected the submission. Returns false if it may have created the ad: after a lost response, a
 * server error (5xx), or a successful response with an unreadable body, for which the error has `data`.
 */
function isRejection(error: unknown) {
  const status = getStatus(error);
  const isUnreadable = status < 300 && getObjectProperty(error, 'data') !== undefined;
  return status > 0 && status < 500 && !isUnreadable;
}

/** HTTP status of an error from a saga or from RTK Query; 0 if there was no response. */
const getStatus = (error: unknown) =>
  Number(getObjectProperty(error, 'statusCode') ?? getObjectProperty(error, 'status') ?? 0);
