import { put } from 'typed-redux-saga';
import { ANALYTICS_ACCESS_TOKEN } from '@/config/settings';
import { sendRequest } from '@/services/callServer';
import type { ApiClients } from '../apiClients';
import { reportErrorAndGetMessage } from '../reportError';
import { ZelAnalyticsActions } from './slice';

export function* postZelAnalytics(
  { main }: ApiClients,
  { body }: ReturnType<typeof ZelAnalyticsActions.zelAnalyticsRequest>,
) {
  if (!ANALYTICS_ACCESS_TOKEN) return;
  try {
    yield* sendRequest(main.elasticSearch, { body, token: ANALYTICS_ACCESS_TOKEN });
    yield* put(ZelAnalyticsActions.zelAnalyticsSuccess());
  } catch (error) {
    yield* put(ZelAnalyticsActions.zelAnalyticsFailure(reportErrorAndGetMessage(error)));
  }
}
