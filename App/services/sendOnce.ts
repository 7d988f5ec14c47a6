import { call, delay, race, type SagaGenerator } from 'typed-redux-saga';
import { crashReports } from '@/platform/crashReports';
import { storage } from '@/platform/storage';
import { getMember } from '@/utils/ValueHelpers';
import type { Id } from './records/schema';
import { getStore, type ServicesState } from './storeHolder';

interface UploadedFile {
  path?: string;
  fid?: Id;
  width?: Id;
  height?: Id;
}

/** Uploaded files of a post that isn't finished yet, by local URI, so that a retry doesn't upload them again. */
export const uploadedFiles = new Map<string, UploadedFile>();
let uploadTarget = '';

/** The last new post, until a response shows whether it has arrived. */
interface PendingPost {
  mark: number;
  at: number;
  /** The highest id among the equal posts that existed before. */
  highest: number;
}
let pendingPost: PendingPost | undefined;

const STORAGE_KEY = 'unanswered';
const DAY_MS = 24 * 60 * 60 * 1000;
/** A post waits this long for the search that is only needed if its response gets lost. */
const SEARCH_TIMEOUT_MS = 3000;

/** Also stores the post, because the phone may close the app before the response arrives. */
function savePendingPost(post?: PendingPost) {
  pendingPost = post;
  const saving = post ? storage.set(STORAGE_KEY, JSON.stringify(post)) : storage.remove(STORAGE_KEY);
  saving.catch(crashReports.record);
}

async function loadPendingPost(): Promise<PendingPost | undefined> {
  try {
    return JSON.parse((await storage.get(STORAGE_KEY)) ?? '');
  } catch {
    return undefined;
  }
}

/**
 * Hash that identifies a post of the current user. Of a local file only the name counts: its folder may change between
 * two runs of the app.
 */
function hashPost(target: string, content: object) {
  const { auth } = getStore().getState() as ServicesState;
  const text = JSON.stringify([target, auth.auth?.uid, content], (name, value) =>
    name === 'uri' ? String(value).split('/').at(-1) : value,
  );
  return [...text].reduce((hash, letter) => (hash * 31 + (letter.codePointAt(0) ?? 0)) % 2 ** 32, 0);
}

/**
 * Finds the user's existing posts that equal the new one: the response for each, by id. Undefined if the list may be
 * incomplete.
 */
type FindEqualPosts<Data> = () => SagaGenerator<ReadonlyMap<number, NonNullable<Data>> | undefined>;

interface Post<Data> {
  to: string;
  /** The content. With any change in it, the post counts as a different one. */
  what: object;
  /** Not set for a change to an existing post, which can't create a duplicate. */
  alike?: FindEqualPosts<Data>;
  /** Throws if the request fails; returns undefined if nothing was sent. */
  send: () => SagaGenerator<Data>;
}

/**
 * Sends a post (an ad, an offer) and avoids duplicates. After a lost response it is unknown whether the post has
 * arrived, so a retry first searches for it. Only a post with a higher id than all earlier ones counts as found: a
 * duplicate is better than losing what the user wrote.
 */
export function* sendOnce<Data>({
  to: target,
  what: content,
  alike: findEqualPosts,
  send,
}: Post<Data>): SagaGenerator<Data> {
  if (uploadTarget !== target) uploadedFiles.clear();
  uploadTarget = target;

  const hash = hashPost(target, content);
  const existingPost = findEqualPosts && (yield* findArrivedPost(hash, findEqualPosts));

  // Only clears this post: another one may still be pending.
  const clearPendingPost = () => pendingPost?.mark === hash && savePendingPost();
  try {
    const response = existingPost ?? (yield* send());
    if (response) uploadedFiles.clear();
    clearPendingPost();
    return response;
  } catch (error) {
    if (isRejection(error)) clearPendingPost();
    throw error;
  }
}

/** Returns the post if an earlier attempt has created it. Before the first attempt, saves the highest existing id. */
function* findArrivedPost<Data>(hash: number, findEqualPosts: FindEqualPosts<Data>): SagaGenerator<Data | undefined> {
  pendingPost ??= yield* call(loadPendingPost);
  if (pendingPost?.mark === hash && Date.now() - pendingPost.at < DAY_MS)
    return yield* findNewerPost(pendingPost.highest, findEqualPosts);
  // Forget an older pending post, because this one could be mistaken for it.
  savePendingPost();
  // Search first instead of in parallel: a broken connection would lose both responses.
  yield* race([call(saveHighestId, hash, findEqualPosts), delay(SEARCH_TIMEOUT_MS)]);
  return undefined;
}

function* saveHighestId(hash: number, findEqualPosts: FindEqualPosts<unknown>) {
  try {
    const found = yield* findEqualPosts();
    if (found) savePendingPost({ mark: hash, at: Date.now(), highest: Math.max(0, ...found.keys()) });
  } catch {
    // Without the highest id, a retry simply sends the post again.
  }
}

function* findNewerPost<Data>(highest: number, findEqualPosts: FindEqualPosts<Data>): SagaGenerator<Data | undefined> {
  try {
    return [...((yield* findEqualPosts()) ?? [])].find(([number]) => number > highest)?.[1];
  } catch (error) {
    // No response: the connection is still down, and sending would fail too.
    if (!getStatus(error)) throw error;
    return undefined;
  }
}

/**
 * Whether the server has rejected the post. Status 200 is a rejection if the calling saga has read it from the
 * response. If the request itself failed with 200, the response was unreadable, such as an error page.
 */
function isRejection(error: unknown) {
  const status = getStatus(error);
  const isUnreadable = status < 300 && getMember(error, 'data') !== undefined;
  return status > 0 && status < 500 && !isUnreadable;
}

/** HTTP status of an error from a saga or from RTK Query; 0 if there was no response. */
const getStatus = (error: unknown) => Number(getMember(error, 'statusCode') ?? getMember(error, 'status') ?? 0);
