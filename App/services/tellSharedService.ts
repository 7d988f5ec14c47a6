import { BACK_ENDS, type BackEnd } from '@/config/BackEnds';
import { SharedApi, type VerticalAnalyticsEvent } from './SharedApi';
import { getStore } from './storeHolder';

/** Tells the shared service what a user did with the ads of a newer back end. Nothing waits for it. */
export function tellSharedService(backEnd: BackEnd, event: Omit<VerticalAnalyticsEvent, 'vertical'>) {
  const { vertical } = BACK_ENDS[backEnd];
  if (vertical)
    getStore().dispatch(SharedApi.endpoints.callAnalytics.initiate({ ...event, vertical }, { track: false }));
}
