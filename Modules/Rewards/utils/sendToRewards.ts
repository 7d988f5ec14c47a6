import { runSaga } from 'redux-saga';
import { call } from 'typed-redux-saga';
import { sendOnce } from '@/services/sendOnce';

interface Sending<Answer> {
  what: object;
  alike?: () => Promise<readonly NonNullable<Answer>[]>;
  send: () => Promise<Answer>;
}

/** `sendOnce`, for the screens of the rewards market. */
export const sendToRewards = <Answer>({ what, alike, send }: Sending<Answer>): Promise<Answer> =>
  runSaga({}, sendOnce<Answer>, {
    to: 'rewards',
    what,
    alike: alike && (() => call(alike)),
    send: () => call(send),
  }).toPromise();
