import { put } from 'typed-redux-saga';
import { ANALYTICS_ACCESS_TOKEN } from '@/config/settings';
import { callServer } from '@/services/callServer';
import type { Clients } from '../clients';
import { failureMessage } from '../failureMessage';
import { ZelAnalyticsActions } from './slice';

export function* postZelAnalytics(
  { main }: Clients,
  { body }: ReturnType<typeof ZelAnalyticsActions.zelAnalyticsRequest>,
) {
  if (!ANALYTICS_ACCESS_TOKEN) return;
  try {
    yield* callServer(main.elasticSearch, { body, token: ANALYTICS_ACCESS_TOKEN });
    yield* put(ZelAnalyticsActions.zelAnalyticsSuccess());
  } catch (error) {
    yield* put(ZelAnalyticsActions.zelAnalyticsFailure(failureMessage(error)));
  }
}
