import type { ZelAnalyticsBody } from '@/utils/analytics';
import { createEmptyPayload, createErrorPayload, feature } from '../feature';

const initialState = { fetching: false, error: '' };

export const {
  Actions: ZelAnalyticsActions,
  Types: ZelAnalyticsTypes,
  Reducer: ZelAnalyticsReducer,
} = feature({
  state: initialState,
  actions: {
    zelAnalyticsRequest: (body?: ZelAnalyticsBody) => ({ body }),
    zelAnalyticsSuccess: createEmptyPayload,
    zelAnalyticsFailure: createErrorPayload,
  },
  on: {
    zelAnalyticsRequest: () => initialState,
    zelAnalyticsSuccess: () => initialState,
    zelAnalyticsFailure: (_, { error }) => ({ fetching: false, error }),
  },
});
