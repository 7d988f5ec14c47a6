/*
 * Starts a new ad: lists the categories and passes the id and name of the chosen one to the
 * sub-category screen.
 */
import { useAppDispatch } from '@/components/hooks/storeHooks';
import { CategoryList } from '@/components/listRows/CategoryList';
import { ScreenLayout } from '@/components/ScreenLayout';
import { NAVIGATION_SCREENS } from '@/config/RouteConstants';
import { ICONS_NAME } from '@/config/ScreenConstants';
import { t } from '@/i18n/translate';
import type { ScreenProps } from '@/navigation/params';
import { ClassifiedCreateActions } from '@/store/posting/slice';

export default function SellCategoryScreen({ navigation }: ScreenProps<'SellCategoryScreen'>) {
  const dispatch = useAppDispatch();
  return (
    <ScreenLayout
      header={{
        headerTitle: t('adForm:headerTitle'),
        leftIcon: ICONS_NAME.CROSS,
        backAction: navigation.goBack,
      }}
    >
      <CategoryList
        navigate={(categoryId, categoryName) => {
          // This comes before the navigation, so that a status left by an earlier choice is
          // already reset when the sub-category screen opens.
          dispatch(ClassifiedCreateActions.resetCheckStatus());
          navigation.navigate(NAVIGATION_SCREENS.sellSubCategoryScreen, { categoryId, categoryName });
        }}
      />
    </ScreenLayout>
  );
}
