import { failure, feature, none } from '../feature';

/** A header and a document for each record, one after the other. */
export type ZelAnalyticsBody = readonly object[];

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
