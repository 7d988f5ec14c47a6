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

/** Files that were uploaded for a post that isn't created yet, by local URI. A retry doesn't upload them again. */
export const uploadedFiles = new Map<string, UploadedFile>();
let uploadTarget = '';

/** A new post whose request has no response yet: it is unknown whether the server has created the post. */
interface PendingPost {
  /** Result of `hashPost`. */
  mark: number;
  at: number;
  /** Highest id among the similar posts that existed before the request. */
  highest: number;
}
let pendingPost: PendingPost | undefined;

const STORAGE_KEY = 'unanswered';
const DAY_MS = 24 * 60 * 60 * 1000;
/** Time limit for the search before a post is sent. Its result is only needed if the response to the post gets lost. */
const SEARCH_TIMEOUT_MS = 3000;

/**
 * Sets or clears the pending post, in memory and in storage, because the OS may kill the app before the response
 * arrives.
 */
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
 * Returns a hash that identifies a post by its target, user and content. Of a local file it only includes the name,
 * because the file's folder may change when the app restarts.
 */
function hashPost(target: string, content: object) {
  const { auth } = getStore().getState() as ServicesState;
  const text = JSON.stringify([target, auth.auth?.uid, content], (name, value) =>
    name === 'uri' ? String(value).split('/').at(-1) : value,
  );
  return [...text].reduce((hash, letter) => (hash * 31 + (letter.codePointAt(0) ?? 0)) % 2 ** 32, 0);
}

/**
 * Searches the user's existing posts for similar ones, such as ads with the same title. Returns the result that `send`
 * would have had for each of them, by post id, or undefined if the search may be incomplete.
 */
type FindSimilarPosts<Data> = () => SagaGenerator<ReadonlyMap<number, NonNullable<Data>> | undefined>;

interface Post<Data> {
  to: string;
  /** The content of the post. A post with any change in it counts as a different one. */
  what: object;
  /** Not set if an existing post is edited, because that can't create a duplicate. */
  alike?: FindSimilarPosts<Data>;
  /** Throws if the request fails; returns undefined if nothing was sent. */
  send: () => SagaGenerator<Data>;
}

/**
 * Sends an ad or offer without creating a duplicate. If the response to a new post gets lost, it is unknown whether the
 * server has created the post, so a retry first searches for it. Only a post with a higher id than all earlier ones
 * counts as found: a duplicate is better than losing what the user wrote.
 */
export function* sendOnce<Data>({
  to: target,
  what: content,
  alike: findSimilarPosts,
  send,
}: Post<Data>): SagaGenerator<Data> {
  if (uploadTarget !== target) uploadedFiles.clear();
  uploadTarget = target;

  const hash = hashPost(target, content);
  const createdPost = findSimilarPosts && (yield* findCreatedPost(hash, findSimilarPosts));

  // Only clears the pending post if it is this one. While an existing post is edited, a new one may still be pending.
  const clearPendingPost = () => pendingPost?.mark === hash && savePendingPost();
  try {
    const response = createdPost ?? (yield* send());
    if (response) uploadedFiles.clear();
    clearPendingPost();
    return response;
  } catch (error) {
    if (isRejection(error)) clearPendingPost();
    throw error;
  }
}

/** Returns the post if an earlier attempt has created it. Before the first attempt, saves the highest existing id. */
function* findCreatedPost<Data>(
  hash: number,
  findSimilarPosts: FindSimilarPosts<Data>,
): SagaGenerator<Data | undefined> {
  pendingPost ??= yield* call(loadPendingPost);
  if (pendingPost?.mark === hash && Date.now() - pendingPost.at < DAY_MS)
    return yield* findPostAfter(pendingPost.highest, findSimilarPosts);
  // Forget any other pending post: a retry of it could find this post instead, if they are similar.
  savePendingPost();
  // Search before sending the post, not in parallel: a broken connection would lose both responses.
  yield* race([call(saveHighestId, hash, findSimilarPosts), delay(SEARCH_TIMEOUT_MS)]);
  return undefined;
}

function* saveHighestId(hash: number, findSimilarPosts: FindSimilarPosts<unknown>) {
  try {
    const found = yield* findSimilarPosts();
    if (found) savePendingPost({ mark: hash, at: Date.now(), highest: Math.max(0, ...found.keys()) });
  } catch {
    // Without the highest id, a retry simply sends the post again.
  }
}

function* findPostAfter<Data>(
  highest: number,
  findSimilarPosts: FindSimilarPosts<Data>,
): SagaGenerator<Data | undefined> {
  try {
    return [...((yield* findSimilarPosts()) ?? [])].find(([postId]) => postId > highest)?.[1];
  } catch (error) {
    // Without a response, the connection is still down, and sending the post would fail too.
    if (!getStatus(error)) throw error;
    return undefined;
  }
}

/**
 * Whether the server has definitely not created the post. An error with status 200 is a rejection if the calling saga
 * throws it, because the response body reports a failure. If the request itself fails with status 200 (then the error
 * has `data`), the body was unreadable, for example an error page, and the post may exist.
 */
function isRejection(error: unknown) {
  const status = getStatus(error);
  const isUnreadable = status < 300 && getMember(error, 'data') !== undefined;
  return status > 0 && status < 500 && !isUnreadable;
}

/** HTTP status of an error from a saga or from RTK Query; 0 if there was no response. */
const getStatus = (error: unknown) => Number(getMember(error, 'statusCode') ?? getMember(error, 'status') ?? 0);
