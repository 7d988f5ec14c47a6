import { call, delay, put, type SagaGenerator, select, spawn } from 'typed-redux-saga';
import { CustomError } from '@/utils/CustomError';
import type { Operation } from './endpoints';
import { endsSession, failureText, offlineFailure, report, somethingWentWrong } from './failures';
import type { HttpReply } from './http';
import { isRecord, toPairs } from './params';
import { type ServicesState, signOutRequest } from './storeHolder';

/** What a successful call hands to its task: the answer as its operation describes it. */
export interface ServerCallResult<Reply> {
  error: false;
  res: Reply;
  statusCode: number;
}

/** Why a server refused a call, or that it never answered. */
export class ServerCallError extends CustomError {
  readonly error = true;
  readonly data: unknown;
  readonly verification_status?: unknown;

  constructor({ status, data: body }: HttpReply, message: string) {
    // Zero says, as it does elsewhere, that no answer came.
    super(status ?? 0, message);
    const fields = isRecord(body) ? body : {};
    this.data = 'data' in fields ? fields.data : {};
    this.verification_status = fields.verification_status;
  }
}

/**
 * The step through which every task talks to a back end: `const { res } = yield* callServer(api.login, form, false, true)`.
 * A failure is thrown into the task with the text to show. A 401 signs a signed-in user out.
 */
export function* callServer<Reply>(
  apiFn: Operation<Reply>,
  params?: object | null,
  showError = false,
  /** Sends `params` as key-value pairs; the next argument and the last say how its lists go. */
  useUrlParams = false,
  arrayKey = '',
  id?: unknown,
  defaultMessage?: string,
  sameKey = false,
): SagaGenerator<ServerCallResult<Reply>> {
  const otherwise = defaultMessage || somethingWentWrong();
  const offline = offlineFailure(showError);
  if (offline) throw offline;

  const lists = sameKey ? 'repeated' : arrayKey ? { under: arrayKey } : 'indexed';
  const ownId = isRecord(params) ? params.id : undefined;
  const sent = useUrlParams ? toPairs(params, lists) : params;
  const reply: HttpReply<Reply> = (yield* call(apiFn, sent, ownId ?? id)) ?? { ok: false, problem: 'TIMEOUT_ERROR' };

  if (reply.ok) return { error: false, res: reply.data, statusCode: reply.status };

  const failure = new ServerCallError(reply, failureText(reply, otherwise));
  report(reply, failure.message, showError);
  if (reply.status === 401) {
    const token = yield* select((state: ServicesState) => state.auth.authToken);
    if (endsSession(reply, token)) yield* spawn(signOut);
  }
  throw failure;
}

/** It ends the task that was refused, which has told the user by then. */
function* signOut() {
  yield* delay(0);
  yield* put(signOutRequest);
}
