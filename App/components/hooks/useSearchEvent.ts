import { useAppSelector } from '@/components/hooks/storeHooks';
import { ANALYTICS_EVENT_PARAM } from '@/config/AnalyticsConstants';
import type { EventParameters } from '@/platform/analytics';
import type { Id } from '@/services/records/readers';
import { UserInfoSelector } from '@/store/auth/selectors';
import { firebaseAnalyticsEvent } from '@/utils/analytics';

/** Where a search looks; ids and names of its last sub-category. */
type Scope = { categoryId?: Id; categoryName?: string; subCategoryId?: Id; subCategoryName?: string };

const said = (value?: Id) => String(value || '-');

/** Counts what users do with a search. */
export function useSearchEvent() {
  const userId = useAppSelector((state) => UserInfoSelector(state).userInfo?.uid);
  return (name: string, { categoryId, categoryName, subCategoryId, subCategoryName }: Scope, more?: EventParameters) =>
    firebaseAnalyticsEvent(name, {
      ...more,
      categoryId: said(categoryId),
      categoryName: said(categoryName),
      subCategoryId: said(subCategoryId),
      subCategoryName: subCategoryId ? said(subCategoryName) : '-',
      userId: String(userId ?? ANALYTICS_EVENT_PARAM.ANONYMOUS_USER),
    });
}
