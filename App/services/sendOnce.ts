import { call, delay, race, type SagaGenerator } from 'typed-redux-saga';
import { crashReports } from '@/platform/crashReports';
import { storage } from '@/platform/storage';
import { memberOf } from '@/utils/ValueHelpers';
import type { Id } from './records/readers';
import { getStore, type ServicesState } from './storeHolder';

/** Where a back end keeps a file, or under which number. */
interface ArrivedFile {
  path?: string;
  fid?: Id;
  width?: Id;
  height?: Id;
}

/** The files that have arrived for something that itself has not yet, by their local address: they are not sent again. */
export const arrivedFiles = new Map<string, ArrivedFile>();
let filesAt = '';

/** What new thing went out last, until an answer says what became of it. */
interface Unanswered {
  mark: number;
  at: number;
  /** The highest number that the user had there before. */
  highest: number;
}
let unanswered: Unanswered | undefined;

const ENTRY = 'unanswered';
const DAY = 24 * 60 * 60 * 1000;
/** Milliseconds that something new waits for what is needed only if its answer gets lost. */
const PATIENCE = 3000;

/** The phone may end the app before the answer comes. */
function remember(sending?: Unanswered) {
  unanswered = sending;
  const done = sending ? storage.set(ENTRY, JSON.stringify(sending)) : storage.remove(ENTRY);
  done.catch(crashReports.record);
}

async function ofLastRun(): Promise<Unanswered | undefined> {
  try {
    return JSON.parse((await storage.get(ENTRY)) ?? '');
  } catch {
    return undefined;
  }
}

/** Enough to know it again, from the same user. A file keeps its name where a form finds it again. */
function markOf(to: string, what: object) {
  const { auth } = getStore().getState() as ServicesState;
  const text = JSON.stringify([to, auth.auth?.uid, what], (name, value) =>
    name === 'uri' ? String(value).split('/').at(-1) : value,
  );
  return [...text].reduce((mark, letter) => (mark * 31 + (letter.codePointAt(0) ?? 0)) % 2 ** 32, 0);
}

/** What the user has there that looks like it: each answer by its number. Nothing when there may be more than was seen. */
type Look<Answer> = () => SagaGenerator<ReadonlyMap<number, NonNullable<Answer>> | undefined>;

interface Sending<Answer> {
  to: string;
  /** All that it says: whoever changes a word means something new. */
  what: object;
  /** Left out for a mere change. */
  alike?: Look<Answer>;
  /** Throws when it fails; answers nothing when it never went out. */
  send: () => SagaGenerator<Answer>;
}

/**
 * Sends something new, with its files. Without an answer nobody knows whether it has arrived: before the very same goes
 * out again, it is looked for. Only a number higher than all that were there before counts. If an older one passed for
 * it, what the user wrote would be lost; to have it there twice does less harm.
 */
export function* sendOnce<Answer>({ to, what, alike, send }: Sending<Answer>): SagaGenerator<Answer> {
  if (filesAt !== to) arrivedFiles.clear();
  filesAt = to;

  const mark = markOf(to, what);
  const arrived = alike && (yield* leftThere(mark, alike));

  // A change to something else says nothing of what is still unanswered.
  const forget = () => unanswered?.mark === mark && remember();
  try {
    const answer = arrived ?? (yield* send());
    if (answer) arrivedFiles.clear();
    forget();
    return answer;
  } catch (failure) {
    if (isRefusal(failure)) forget();
    throw failure;
  }
}

/** What an earlier try has left there. Before the first one, it notes what is there already. */
function* leftThere<Answer>(mark: number, alike: Look<Answer>): SagaGenerator<Answer | undefined> {
  unanswered ??= yield* call(ofLastRun);
  if (unanswered?.mark === mark && Date.now() - unanswered.at < DAY)
    return yield* arrivedSince(unanswered.highest, alike);
  // What goes out now could pass for what is still unanswered.
  remember();
  // A line that breaks would lose both answers if this were asked beside the sending.
  yield* race([call(lookBefore, mark, alike), delay(PATIENCE)]);
  return undefined;
}

function* lookBefore(mark: number, alike: Look<unknown>) {
  try {
    const found = yield* alike();
    if (found) remember({ mark, at: Date.now(), highest: Math.max(0, ...found.keys()) });
  } catch {
    // It then goes out again without a look.
  }
}

function* arrivedSince<Answer>(highest: number, alike: Look<Answer>): SagaGenerator<Answer | undefined> {
  try {
    return [...((yield* alike()) ?? [])].find(([number]) => number > highest)?.[1];
  } catch (failure) {
    // Without any answer the line is down, and would lose the next one, too.
    if (!statusOf(failure)) throw failure;
    return undefined;
  }
}

/**
 * Whether the server has said no. Some refusals come with 200, and the task that reads them tells; a call that itself fails
 * with 200 got what cannot be read, such as an error page, and knows nothing.
 */
function isRefusal(failure: unknown) {
  const status = statusOf(failure);
  const isUnread = status < 300 && memberOf(failure, 'data') !== undefined;
  return status > 0 && status < 500 && !isUnread;
}

/** How a server answered what failed, as tasks or query caches are told it; 0 when no answer came. */
const statusOf = (failure: unknown) => Number(memberOf(failure, 'statusCode') ?? memberOf(failure, 'status') ?? 0);
