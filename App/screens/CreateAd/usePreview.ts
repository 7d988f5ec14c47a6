import { CommonActions } from '@react-navigation/native';
import { useAppSelector } from '@/components/hooks/storeHooks';
import { NAVIGATION_SCREENS } from '@/config/RouteConstants';
import type { RootStackParams } from '@/navigation/params';
import { RootNavigation } from '@/services/navigation';
import { UserInfoSelector } from '@/store/auth/selectors';
import { CategorySelector } from '@/store/categories/selectors';
import { PriceTagSelector } from '@/store/categories/treeSelectors';
import type { AdFormValues } from './adContexts';
import type { AdKind } from './adKind';
import { buildPostData } from './postData';
import { buildPreviewItem } from './previewItem';

/** Shows the ad that is being written as buyers will see it. */
export function usePreview(kind: AdKind, editedAd?: Readonly<Record<string, unknown>>) {
  const { userInfo: user } = useAppSelector(UserInfoSelector);
  const { categoryField: categories } = useAppSelector((state) => CategorySelector(state));
  const priceTypes = useAppSelector((state) =>
    PriceTagSelector(state, Number(kind.categoryId), kind.subCategoryId.map(Number)),
  );
  // Asked from the open form: the flow's own route, which says what is being written, must keep its parameters.
  return (values: AdFormValues) =>
    RootNavigation.dispatch(
      CommonActions.navigate(NAVIGATION_SCREENS.previewAdScreen, {
        itemDetail: buildPreviewItem(values, { kind, categories, priceTypes, editedAd, user }),
        previewData: buildPostData(values, kind, categories),
      } satisfies RootStackParams['PreviewAdScreen']),
    );
}
