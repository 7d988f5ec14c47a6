import { View } from 'react-native';
import { useStore } from 'react-redux';
import { SimpleHeader } from '@/components/headers/SimpleHeader';
import { CategoryList } from '@/components/listRows/CategoryList';
import { NAVIGATION_SCREENS } from '@/config/RouteConstants';
import { ICONS_NAME } from '@/config/ScreenConstants';
import { t } from '@/i18n/translate';
import type { ScreenProps } from '@/navigation/params';
import { featuredRequest } from '@/store/categories/featuredRequest';
import type { RootState } from '@/store/RootReducers';
import { SearchItemsActions } from '@/store/search/slice';
import { themedStyles } from '@/theme/themedStyles';

/** Chooses the category for the search below it, which then starts anew. */
export default function CategoryScreen({ navigation }: ScreenProps<'CategoryScreen'>) {
  const store = useStore<RootState>();
  const styles = useStyle();

  const choose = (categoryId: number, categoryName: string) => {
    const featured = featuredRequest(categoryId);
    if (featured) store.dispatch(featured);
    if (store.getState().searchItems.searchItems.length) store.dispatch(SearchItemsActions.searchItemsClear());
    const searchValues = { im_cl_category: categoryId };
    navigation.popTo(NAVIGATION_SCREENS.searchScreen, { categoryName, searchValues }, { merge: true });
  };
  return (
    <View style={styles.screen}>
      <SimpleHeader leftIcon={ICONS_NAME.BACK} headerTitle={t('searchScreen:headerTitle')} />
      <CategoryList navigate={choose} />
    </View>
  );
}

const useStyle = themedStyles(({ colors }) => ({ screen: { flex: 1, backgroundColor: colors.background } }));
