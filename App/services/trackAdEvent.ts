import { BACK_ENDS, type BackEnd } from '@/config/BackEnds';
import { SharedApi, type VerticalAnalyticsEvent } from './SharedApi';
import { getStore } from './storeHolder';

/**
 * Sends an analytics event about ads to the shared service, without waiting for the response. Does nothing for ads of
 * the main site, which has no id (`vertical`) there.
 */
export function trackAdEvent(backEnd: BackEnd, event: Omit<VerticalAnalyticsEvent, 'vertical'>) {
  const { vertical } = BACK_ENDS[backEnd];
  if (vertical)
    getStore().dispatch(SharedApi.endpoints.callAnalytics.initiate({ ...event, vertical }, { track: false }));
}
