import { BACK_ENDS, type BackEndId } from '@/config/BackEnds';
import { SharedApi, type VerticalAnalyticsEvent } from './SharedApi';
import { getStore } from './storeHolder';

/**
 * Sends an analytics event about ads to the shared service. Events about ads of the main site aren't sent, because the
 * service doesn't support that back end.
 */
export function logAdEvent(backEnd: BackEndId, event: Omit<VerticalAnalyticsEvent, 'vertical'>) {
  const { vertical } = BACK_ENDS[backEnd];
  if (vertical)
    getStore().dispatch(SharedApi.endpoints.callAnalytics.initiate({ ...event, vertical }, { track: false }));
}
