import { failure, feature, none } from '../feature';

const noError = { error: '' };

export const {
  Actions: SetPushTokensActions,
  Types: SetPushTokensTypes,
  Reducer: SetPushTokensReducer,
} = feature({
  state: noError,
  actions: {
    setPushTokensRequest: (device_token: string, push_token: string) => ({ device_token, push_token }),
    setPushTokensSuccess: none,
    setPushTokensFailure: failure,
  },
  on: {
    setPushTokensRequest: () => noError,
    setPushTokensSuccess: () => noError,
    setPushTokensFailure: (_, { error }) => ({ error }),
  },
});
