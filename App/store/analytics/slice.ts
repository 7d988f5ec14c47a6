import type { ZelAnalyticsBody } from '@/utils/analytics';
import { failure, feature, none } from '../feature';

const idle = { fetching: false, error: '' };

export const {
  Actions: ZelAnalyticsActions,
  Types: ZelAnalyticsTypes,
  Reducer: ZelAnalyticsReducer,
} = feature({
  state: idle,
  actions: {
    zelAnalyticsRequest: (body?: ZelAnalyticsBody) => ({ body }),
    zelAnalyticsSuccess: none,
    zelAnalyticsFailure: failure,
  },
  on: {
    zelAnalyticsRequest: () => idle,
    zelAnalyticsSuccess: () => idle,
    zelAnalyticsFailure: (_, { error }) => ({ fetching: false, error }),
  },
});
