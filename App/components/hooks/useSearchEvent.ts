import { useAppSelector } from '@/components/hooks/storeHooks';
import { ANALYTICS_EVENT_PARAM } from '@/config/AnalyticsConstants';
import type { EventParameters } from '@/platform/analytics';
import type { Id } from '@/services/records/readers';
import { UserInfoSelector } from '@/store/auth/selectors';
import { firebaseAnalyticsEvent } from '@/utils/analytics';

/** Where a search looks. The sub-category is the last of its path; `undefined` is counted as none. */
type Scope = { categoryId?: Id; categoryName?: string; subCategoryId?: Id | undefined; subCategoryName?: string };

const said = (value?: Id) => String(value || '-');

/** Counts what users do with a search. One that cannot be narrowed to a sub-category names none. */
export function useSearchEvent() {
  const userId = useAppSelector((state) => UserInfoSelector(state).userInfo?.uid);
  return (name: string, scope: Scope, more?: EventParameters) => {
    const { categoryId, categoryName, subCategoryId, subCategoryName } = scope;
    firebaseAnalyticsEvent(name, {
      ...more,
      categoryId: said(categoryId),
      categoryName: said(categoryName),
      ...('subCategoryId' in scope && {
        subCategoryId: said(subCategoryId),
        subCategoryName: subCategoryId ? said(subCategoryName) : '-',
      }),
      userId: String(userId ?? ANALYTICS_EVENT_PARAM.ANONYMOUS_USER),
    });
  };
}
