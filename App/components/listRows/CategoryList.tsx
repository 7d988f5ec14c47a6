import { useLayoutEffect, useState } from 'react';
import { FlatList, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useAppDispatch, useAppSelector } from '@/components/hooks/storeHooks';
import { useThrottledCallback } from '@/components/hooks/useThrottledCallback';
import { EmptyView } from '@/components/lists/EmptyView';
import { CATEGORY_LIST } from '@/components/skeletons/SkeletonLayouts';
import { SkeletonPlaceholder } from '@/components/skeletons/SkeletonPlaceholder';
import { TextDefault } from '@/components/typography/TextDefault';
import { optionName } from '@/i18n/optionName';
import { t } from '@/i18n/translate';
import { CategorySelector } from '@/store/categories/selectors';
import { CategoryActions } from '@/store/categories/slice';
import { Alignment } from '@/theme/alignment';
import { createStyleHook } from '@/theme/createStyleHook';
import { ListItemRow } from './ListItemRow';

const MIN_TAP_INTERVAL_MS = 700;

export function CategoryList({ navigate }: { navigate: (categoryId: number, name: string) => void }) {
  const dispatch = useAppDispatch();
  const styles = useStyle();
  const { bottom } = useSafeAreaInsets();
  const { categoryField, fetching, error } = useAppSelector((state) => CategorySelector(state));
  const openCategory = useThrottledCallback(navigate, MIN_TAP_INTERVAL_MS);
  // Decided on the first render: after an error, the user decides whether to try again.
  const [needsRequest] = useState(!categoryField.length && !fetching && !error);
  useLayoutEffect(() => {
    if (needsRequest) dispatch(CategoryActions.getCategories());
  }, [dispatch, needsRequest]);
  if (fetching && !categoryField.length) return <SkeletonPlaceholder>{CATEGORY_LIST}</SkeletonPlaceholder>;
  return (
    <FlatList
      data={categoryField}
      keyExtractor={({ id }) => String(id)}
      bounces={false}
      style={styles.list}
      contentContainerStyle={{ flexGrow: 1, paddingBottom: bottom }}
      ListHeaderComponent={
        <View style={styles.title}>
          <TextDefault H5 medium role="heading">
            {t('categoryScreen:chooseCategories')}
          </TextDefault>
        </View>
      }
      ListEmptyComponent={<EmptyView error={error} onRetry={() => dispatch(CategoryActions.getCategories())} />}
      renderItem={({ item }) => (
        <ListItemRow
          title={optionName(item)}
          showCount={false}
          btnStyle={Alignment.PLlarge}
          onTapped={() => openCategory(item.id, optionName(item))}
        />
      )}
    />
  );
}

const useStyle = createStyleHook(({ colors }) => ({
  list: { flex: 1 },
  title: { borderBottomWidth: 1, borderColor: colors.horizontalLineLight, ...Alignment.Plarge },
}));
