import { createEmptyPayload, createErrorPayload, feature } from '../feature';

const initialState = { error: '' };

export const {
  Actions: SetPushTokensActions,
  Types: SetPushTokensTypes,
  Reducer: SetPushTokensReducer,
} = feature({
  state: initialState,
  actions: {
    setPushTokensRequest: (device_token: string, push_token: string) => ({ device_token, push_token }),
    setPushTokensSuccess: createEmptyPayload,
    setPushTokensFailure: createErrorPayload,
  },
  on: {
    setPushTokensRequest: () => initialState,
    setPushTokensSuccess: () => initialState,
    setPushTokensFailure: (_, { error }) => ({ error }),
  },
});
