import { useState } from 'react';
import { CollapsingHeaderScrollView } from '@/components/headers/CollapsingHeaderScrollView';
import { MainHeader } from '@/components/headers/MainHeader';
import { useAppDispatch, useAppSelector } from '@/components/hooks/storeHooks';
import { useAnimatedScrollView } from '@/components/hooks/useAnimatedScrollView';
import { useSoftInputKeyboardDisable } from '@/components/hooks/useSoftInputAvoider';
import { t } from '@/i18n/translate';
import { CategoryRefreshingSelector } from '@/store/categories/selectors';
import { CategoryActions } from '@/store/categories/slice';
import { CategoryListBox } from './CategoryListBox';

export default function BrowseCategory() {
  const dispatch = useAppDispatch();
  const refreshing = useAppSelector(CategoryRefreshingSelector);
  const [searchText, setSearchText] = useState('');
  const scroll = useAnimatedScrollView();
  useSoftInputKeyboardDisable();
  return (
    <CollapsingHeaderScrollView
      scroll={scroll}
      header={
        <MainHeader
          headerTitle={t('browseCategoryScreen:headerTitle')}
          animatedValue={scroll.scrollOffset}
          inputText={searchText}
          inputProps={{ RNInputProps: { onChange: ({ nativeEvent }) => setSearchText(nativeEvent.text) } }}
          clearAction={() => setSearchText('')}
        />
      }
      refreshing={refreshing}
      onRefresh={() => dispatch(CategoryActions.getCategories(true))}
    >
      <CategoryListBox />
    </CollapsingHeaderScrollView>
  );
}
