import { useState } from 'react';
import { View } from 'react-native';
import { CollapsingHeaderScrollView } from '@/components/headers/CollapsingHeaderScrollView';
import { MainHeader } from '@/components/headers/MainHeader';
import { useAppDispatch, useAppSelector } from '@/components/hooks/storeHooks';
import { useAnimatedScrollView } from '@/components/hooks/useAnimatedScrollView';
import { useSafeAreaTop } from '@/components/hooks/useSafeAreaTop';
import { useSoftInputKeyboardDisable } from '@/components/hooks/useSoftInputAvoider';
import { t } from '@/i18n/translate';
import { CategoryRefreshingSelector } from '@/store/categories/selectors';
import { CategoryActions } from '@/store/categories/slice';
import { createStyleHook } from '@/theme/createStyleHook';
import { CategoryListBox } from './CategoryListBox';

export default function BrowseCategory() {
  const dispatch = useAppDispatch();
  const refreshing = useAppSelector(CategoryRefreshingSelector);
  const [searchText, setSearchText] = useState('');
  const styles = useStyle();
  const statusBarHeight = useSafeAreaTop();
  const scroll = useAnimatedScrollView();
  useSoftInputKeyboardDisable();
  return (
    <CollapsingHeaderScrollView
      scroll={scroll}
      header={
        <View style={[styles.header, { paddingTop: statusBarHeight }]}>
          <MainHeader
            headerTitle={t('browseCategoryScreen:headerTitle')}
            animatedValue={scroll.scrollOffset}
            inputText={searchText}
            inputProps={{ RNInputProps: { onChange: ({ nativeEvent }) => setSearchText(nativeEvent.text) } }}
            clearAction={() => setSearchText('')}
          />
        </View>
      }
      refreshing={refreshing}
      onRefresh={() => dispatch(CategoryActions.getCategories(true))}
    >
      <CategoryListBox />
    </CollapsingHeaderScrollView>
  );
}

const useStyle = createStyleHook(({ colors }) => ({ header: { backgroundColor: colors.headerBackground } }));
