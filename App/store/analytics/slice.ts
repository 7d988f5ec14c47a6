import type { ZelAnalyticsBody } from '@/utils/analytics';
import { failure, feature, none } from '../feature';

const initialState = { fetching: false, error: '' };

export const {
  Actions: ZelAnalyticsActions,
  Types: ZelAnalyticsTypes,
  Reducer: ZelAnalyticsReducer,
} = feature({
  state: initialState,
  actions: {
    zelAnalyticsRequest: (body?: ZelAnalyticsBody) => ({ body }),
    zelAnalyticsSuccess: none,
    zelAnalyticsFailure: failure,
  },
  on: {
    zelAnalyticsRequest: () => initialState,
    zelAnalyticsSuccess: () => initialState,
    zelAnalyticsFailure: (_, { error }) => ({ fetching: false, error }),
  },
});
