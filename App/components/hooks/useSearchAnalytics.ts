import { useAppSelector } from '@/components/hooks/storeHooks';
import { ANALYTICS_EVENT_PARAM } from '@/config/AnalyticsConstants';
import type { EventParameters } from '@/platform/analytics';
import type { Id } from '@/services/records/schema';
import { UserInfoSelector } from '@/store/auth/selectors';
import { firebaseAnalyticsEvent } from '@/utils/analytics';

type SearchScope = { categoryId?: Id; categoryName?: string; subCategoryId?: Id | undefined; subCategoryName?: string };

/** Analytics events contain "-" in place of missing values. */
const toEventValue = (value?: Id) => String(value || '-');

/** Returns a function that sends an analytics event about a search in `scope`. */
export function useSearchAnalytics() {
  const userId = useAppSelector((state) => UserInfoSelector(state).userInfo?.uid);
  return (name: string, scope: SearchScope, parameters?: EventParameters) => {
    const { categoryId, categoryName, subCategoryId, subCategoryName } = scope;
    const subCategoryParameters = {
      subCategoryId: toEventValue(subCategoryId),
      subCategoryName: toEventValue(subCategoryId && subCategoryName),
    };
    // Searches in all categories can't have a sub-category, so their scope doesn't even contain the key.
    const canHaveSubCategory = 'subCategoryId' in scope;
    firebaseAnalyticsEvent(name, {
      ...parameters,
      categoryId: toEventValue(categoryId),
      categoryName: toEventValue(categoryName),
      ...(canHaveSubCategory && subCategoryParameters),
      userId: String(userId ?? ANALYTICS_EVENT_PARAM.ANONYMOUS_USER),
    });
  };
}
