import { type SagaGenerator, spawn } from 'typed-redux-saga';
import type { Id } from './records/readers';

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
let unconfirmed: { to: string; text: string; before?: readonly string[] } | undefined;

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
  const text = JSON.stringify(what);
  const last = unconfirmed?.to === to ? unconfirmed : undefined;
  if (!last) arrivedFiles.clear();
  const sending: typeof unconfirmed = { to, text, before: last?.text === text ? last.before : undefined };
  unconfirmed = sending;

  const { before } = sending;
  const arrived = before && (yield* unlessItFails(alike))?.find((one) => !before.includes(JSON.stringify(one)));
  // Nobody waits for what is needed only if this answer gets lost.
  if (!before)
    yield* spawn(function* () {
      sending.before = (yield* unlessItFails(alike))?.map((one) => JSON.stringify(one));
    });
  const answer = arrived ?? (yield* send());
  if (answer) unconfirmed = undefined;
  return answer;
}

function* unlessItFails<Found>(look?: () => SagaGenerator<Found>): SagaGenerator<Found | undefined> {
  try {
    return look && (yield* look());
  } catch {
    return undefined;
  }
}
