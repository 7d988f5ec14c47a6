import { useStore } from 'react-redux';
import { CategoryList } from '@/components/listRows/CategoryList';
import { ScreenLayout } from '@/components/ScreenLayout';
import { NAVIGATION_SCREENS } from '@/config/RouteConstants';
import { t } from '@/i18n/translate';
import type { ScreenProps } from '@/navigation/params';
import { createLoadFeaturedAdsAction } from '@/store/categories/createLoadFeaturedAdsAction';
import type { RootState } from '@/store/RootReducers';
import { SearchItemsActions } from '@/store/search/slice';

/** Lets the user select a category, and starts a new search in it. */
export default function CategoryScreen({ navigation }: ScreenProps<'CategoryScreen'>) {
  const store = useStore<RootState>();

  const selectCategory = (categoryId: number, categoryName: string) => {
    const featuredAdsRequest = createLoadFeaturedAdsAction(categoryId);
    if (featuredAdsRequest) store.dispatch(featuredAdsRequest);
    if (store.getState().searchItems.searchItems.length) store.dispatch(SearchItemsActions.searchItemsClear());
    const searchValues = { im_cl_category: categoryId };
    navigation.popTo(NAVIGATION_SCREENS.searchScreen, { categoryName, searchValues }, { merge: true });
  };
  return (
    <ScreenLayout header={{ headerTitle: t('searchScreen:headerTitle') }}>
      <CategoryList navigate={selectCategory} />
    </ScreenLayout>
  );
}
