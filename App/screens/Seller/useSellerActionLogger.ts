import { useAppSelector } from '@/components/hooks/storeHooks';
import { ANALYTICS_EVENT, ANALYTICS_EVENT_PARAM } from '@/config/AnalyticsConstants';
import type { Id } from '@/services/records/schema';
import { UserInfoSelector } from '@/store/auth/selectors';
import { firebaseAnalyticsEvent } from '@/utils/analytics';

export function useSellerActionLogger(sellerId: Id) {
  const userId = useAppSelector((state) => UserInfoSelector(state).userInfo?.uid);
  return (actionType: string) =>
    firebaseAnalyticsEvent(ANALYTICS_EVENT.SELLER_ACTIONS, {
      actionType,
      sellerId: String(sellerId || '-'),
      userId: String(userId || ANALYTICS_EVENT_PARAM.ANONYMOUS_USER),
    });
}
