import { call, type SagaGenerator, spawn } from 'typed-redux-saga';
import { crashReports } from '@/platform/crashReports';
import { storage } from '@/platform/storage';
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

/** What went out last and was not confirmed, with all that the user had there before that looks like it. */
interface Unconfirmed {
  to: string;
  mark: number;
  before?: readonly string[];
}
let unconfirmed: Unconfirmed | undefined;

const ENTRY = 'unconfirmed';

/** The phone may end the app before the answer comes. */
function remember(sending?: Unconfirmed) {
  unconfirmed = sending;
  const done = sending ? storage.set(ENTRY, JSON.stringify(sending)) : storage.remove(ENTRY);
  done.catch(crashReports.record);
}

const remembered = function* (): SagaGenerator<Unconfirmed | undefined> {
  return JSON.parse((yield* call(storage.get, ENTRY)) ?? 'null') ?? undefined;
};

/** Enough to know it again, from the same user. A file keeps its name where a form finds it again. */
function markOf(what: object) {
  const { auth } = getStore().getState() as ServicesState;
  const text = JSON.stringify([auth.auth?.uid, what], (name, value) =>
    name === 'uri' ? String(value).split('/').at(-1) : value,
  );
  return [...text].reduce((mark, letter) => (mark * 31 + (letter.codePointAt(0) ?? 0)) % 2 ** 32, 0);
}

interface Sending<Answer> {
  to: string;
  /** All that it says: whoever changes a word means something new. */
  what: object;
  /** What the user has there that looks like it, each as the answer that it came with. Left out for a mere change. */
  alike?: () => SagaGenerator<readonly NonNullable<Answer>[]>;
  /** Throws, or answers nothing, when it fails. */
  send: () => SagaGenerator<Answer>;
}

/**
 * Sends something new, with its files. What seemed to fail may have arrived all the same, and only its answer got lost:
 * when the very same is sent again, and is there as it was not before, that is the answer.
 */
export function* sendOnce<Answer>({ to, what, alike, send }: Sending<Answer>): SagaGenerator<Answer> {
  const mark = markOf(what);
  const last = unconfirmed ?? (yield* unlessItFails(remembered));
  if (last?.to !== to) arrivedFiles.clear();
  const isAgain = last?.to === to && last.mark === mark;
  const sending: Unconfirmed = { to, mark, before: isAgain ? last.before : undefined };
  remember(sending);

  const { before } = sending;
  const arrived = before && (yield* unlessItFails(alike))?.find((one) => !before.includes(JSON.stringify(one)));
  // Nobody waits for what is needed only if this answer gets lost.
  if (!before)
    yield* spawn(function* () {
      sending.before = (yield* unlessItFails(alike))?.map((one) => JSON.stringify(one));
      if (unconfirmed === sending) remember(sending);
    });
  const answer = arrived ?? (yield* send());
  if (answer) remember();
  return answer;
}

function* unlessItFails<Found>(look?: () => SagaGenerator<Found>): SagaGenerator<Found | undefined> {
  try {
    return look && (yield* look());
  } catch {
    return undefined;
  }
}
