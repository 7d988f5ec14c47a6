import { useLayoutEffect } from 'react';
import { SimpleHeader } from '@/components/headers/SimpleHeader';
import { useAppDispatch } from '@/components/hooks/storeHooks';
import { CategoryList } from '@/components/listRows/CategoryList';
import { NAVIGATION_SCREENS } from '@/config/RouteConstants';
import { ICONS_NAME } from '@/config/ScreenConstants';
import { t } from '@/i18n/translate';
import type { ScreenProps } from '@/navigation/params';
import { ClassifiedCreateActions } from '@/store/posting/slice';

/** The first step of every ad: its category. */
export default function SellCategoryScreen({ navigation }: ScreenProps<'SellCategoryScreen'>) {
  const dispatch = useAppDispatch();
  useLayoutEffect(
    () =>
      navigation.setOptions({
        header: () => (
          <SimpleHeader
            headerTitle={t('adForm:headerTitle')}
            leftIcon={ICONS_NAME.CROSS}
            backAction={navigation.goBack}
          />
        ),
      }),
    [navigation],
  );
  return (
    <CategoryList
      navigate={(categoryId, categoryName) => {
        dispatch(ClassifiedCreateActions.resetCheckStatus());
        navigation.navigate(NAVIGATION_SCREENS.sellSubCategoryScreen, { categoryId, categoryName });
      }}
    />
  );
}
