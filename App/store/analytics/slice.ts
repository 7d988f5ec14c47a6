import type { ZelAnalyticsBody } from '@/utils/analytics';
import { emptyPayload, errorPayload, feature } from '../feature';

const initialState = { fetching: false, error: '' };

export const {
  Actions: ZelAnalyticsActions,
  Types: ZelAnalyticsTypes,
  Reducer: ZelAnalyticsReducer,
} = feature({
  state: initialState,
  actions: {
    zelAnalyticsRequest: (body?: ZelAnalyticsBody) => ({ body }),
    zelAnalyticsSuccess: emptyPayload,
    zelAnalyticsFailure: errorPayload,
  },
  on: {
    zelAnalyticsRequest: () => initialState,
    zelAnalyticsSuccess: () => initialState,
    zelAnalyticsFailure: (_, { error }) => ({ fetching: false, error }),
  },
});
