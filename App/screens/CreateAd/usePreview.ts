import { useNavigation } from '@react-navigation/native';
import { useAppSelector } from '@/components/hooks/storeHooks';
import { NAVIGATION_SCREENS } from '@/config/RouteConstants';
import { UserInfoSelector } from '@/store/auth/selectors';
import { CategorySelector } from '@/store/categories/selectors';
import { PriceTagSelector } from '@/store/categories/treeSelectors';
import type { AdFormValues } from './adContexts';
import type { AdKind } from './adKind';
import { buildPostData } from './postData';
import { buildPreviewItem } from './previewItem';

/** Shows the ad that is being written as buyers will see it. */
export function usePreview(kind: AdKind, editedAd?: Readonly<Record<string, unknown>>) {
  const navigation = useNavigation();
  const { userInfo: user } = useAppSelector(UserInfoSelector);
  const { categoryField: categories } = useAppSelector((state) => CategorySelector(state));
  const priceTypes = useAppSelector((state) =>
    PriceTagSelector(state, Number(kind.categoryId), kind.subCategoryId.map(Number)),
  );
  return (values: AdFormValues) =>
    navigation.navigate(NAVIGATION_SCREENS.sellStack, {
      screen: NAVIGATION_SCREENS.previewAdScreen,
      params: {
        itemDetail: buildPreviewItem(values, { kind, categories, priceTypes, editedAd, user }),
        previewData: buildPostData(values, kind, categories),
      },
    });
}
