import { useAppSelector } from '@/components/hooks/storeHooks';
import { ANALYTICS_EVENT_PARAM } from '@/config/AnalyticsConstants';
import type { EventParameters } from '@/platform/analytics';
import type { Id } from '@/services/records/schema';
import { UserInfoSelector } from '@/store/auth/selectors';
import { firebaseAnalyticsEvent } from '@/utils/analytics';

/**
 * The searched category. If the key `subCategoryId` is missing, analytics events contain no subcategory. If its value
 * is `undefined`, they contain the subcategory "-".
 */
type SearchScope = { categoryId?: Id; categoryName?: string; subCategoryId?: Id | undefined; subCategoryName?: string };

const toEventValue = (value?: Id) => String(value || '-');

export function useSearchAnalytics() {
  const userId = useAppSelector((state) => UserInfoSelector(state).userInfo?.uid);
  return (name: string, scope: SearchScope, parameters?: EventParameters) => {
    const { categoryId, categoryName, subCategoryId, subCategoryName } = scope;
    firebaseAnalyticsEvent(name, {
      ...parameters,
      categoryId: toEventValue(categoryId),
      categoryName: toEventValue(categoryName),
      ...('subCategoryId' in scope && {
        subCategoryId: toEventValue(subCategoryId),
        subCategoryName: subCategoryId ? toEventValue(subCategoryName) : '-',
      }),
      userId: String(userId ?? ANALYTICS_EVENT_PARAM.ANONYMOUS_USER),
    });
  };
}
