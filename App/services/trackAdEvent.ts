import { BACK_ENDS, type BackEnd } from '@/config/BackEnds';
import { SharedApi, type VerticalAnalyticsEvent } from './SharedApi';
import { getStore } from './storeHolder';

/** Sends an analytics event about ads of a newer back end to the shared service, without waiting for the response. */
export function trackAdEvent(backEnd: BackEnd, event: Omit<VerticalAnalyticsEvent, 'vertical'>) {
  const { vertical } = BACK_ENDS[backEnd];
  if (vertical)
    getStore().dispatch(SharedApi.endpoints.callAnalytics.initiate({ ...event, vertical }, { track: false }));
}
