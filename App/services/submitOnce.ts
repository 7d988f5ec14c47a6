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

/** Sets or clears the pending submission. It is also persisted, because the OS may kill the app before the response. */
function savePendingSubmission(submission?: PendingSubmission) {
  pendingSubmission = submission;
  const saving = submission ? storage.set(STORAGE_KEY, JSON.stringify(submission)) : storage.remove(STORAGE_KEY);
  saving.catch(crashReports.record);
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
  return [...text].reduce((hash, letter) => (hash * 31 + (letter.codePointAt(0) ?? 0)) % 2 ** 32, 0);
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
  const created = findSimilar && (yield* findCreated(hash, findSimilar));

  // Editing an existing ad must not clear the pending submission of a new one, which has a different hash.
  const clearPendingSubmission = () => pendingSubmission?.mark === hash && savePendingSubmission();
  try {
    const response = created ?? (yield* send());
    if (response) uploadedFiles.clear();
    clearPendingSubmission();
    return response;
  } catch (error) {
    if (isRejection(error)) clearPendingSubmission();
    throw error;
  }
}

/**
 * If an earlier attempt has created the ad, offer or gift, returns the response for it. Before the first attempt, saves
 * the highest existing id, so that a retry can recognise an ad that was created later.
 */
function* findCreated<Data>(hash: number, findSimilar: FindSimilar<Data>): SagaGenerator<Data | undefined> {
  pendingSubmission ??= yield* call(loadPendingSubmission);
  if (pendingSubmission?.mark === hash && Date.now() - pendingSubmission.at < DAY_MS)
    return yield* findWithIdAbove(pendingSubmission.highest, findSimilar);
  // Clear the pending submission of a different form. Otherwise, a retry of that form could mistake the ad that is
  // created now for its own, and send nothing.
  savePendingSubmission();
  // Save the highest existing ad id before sending the ad: a retry compares it with later ids, to tell whether the ad
  // was already created. If both requests ran at the same time, a lost connection could fail both.
  yield* race([call(saveHighestId, hash, findSimilar), delay(SEARCH_TIMEOUT_MS)]);
  return undefined;
}

function* saveHighestId(hash: number, findSimilar: FindSimilar<unknown>) {
  try {
    const existingById = yield* findSimilar();
    if (existingById)
      savePendingSubmission({ mark: hash, at: Date.now(), highest: Math.max(0, ...existingById.keys()) });
  } catch {
    // Submit anyway. Without the highest existing id, a retry can't detect that the ad was created, and may create a
    // duplicate.
  }
}

function* findWithIdAbove<Data>(highest: number, findSimilar: FindSimilar<Data>): SagaGenerator<Data | undefined> {
  try {
    return [...((yield* findSimilar()) ?? [])].find(([id]) => id > highest)?.[1];
  } catch (error) {
    // Status 0 means that there was no response. Sending the ad again would fail, too.
    if (!getStatus(error)) throw error;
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
