import { put } from 'typed-redux-saga';
import { sendRequest } from '@/services/callServer';
import type { ApiClients } from '../apiClients';
import { reportErrorAndGetMessage } from '../reportError';
import { SetPushTokensActions } from './slice';

export function* setPushTokensSaga(
  { main }: ApiClients,
  { device_token, push_token }: ReturnType<typeof SetPushTokensActions.setPushTokensRequest>,
) {
  try {
    yield* sendRequest(main.setPushTokensApi, { device_token, push_token }, { showError: true });
    yield* put(SetPushTokensActions.setPushTokensSuccess());
  } catch (error) {
    yield* put(SetPushTokensActions.setPushTokensFailure(reportErrorAndGetMessage(error)));
  }
}
