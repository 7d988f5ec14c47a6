import { put } from 'typed-redux-saga';
import { callServer } from '@/services/callServer';
import type { Clients } from '../clients';
import { failureMessage } from '../failureMessage';
import { SetPushTokensActions } from './slice';

export function* setPushTokensSaga(
  { main }: Clients,
  { device_token, push_token }: ReturnType<typeof SetPushTokensActions.setPushTokensRequest>,
) {
  try {
    yield* callServer(main.setPushTokensApi, { device_token, push_token }, true, true);
    yield* put(SetPushTokensActions.setPushTokensSuccess());
  } catch (error) {
    yield* put(SetPushTokensActions.setPushTokensFailure(failureMessage(error)));
  }
}
