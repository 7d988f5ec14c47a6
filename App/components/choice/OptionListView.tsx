import { type ReactElement, useEffect, useState } from 'react';
import { FlatList } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useNoKeyboardAvoidanceOnAndroid } from '@/components/hooks/useSoftInputAvoider';
import { __ANDROID__ } from '@/platform/flags';
import { keyboardAvoidance } from '@/platform/keyboardAvoidance';
import type { Id } from '@/services/records/schema';
import { createStyleHook } from '@/theme/createStyleHook';

type Props<Row> = {
  listData: readonly Row[];
  renderItem: (row: Row, index: number) => ReactElement | null;
  headerView?: ReactElement;
};

export function OptionListView<Row extends { id?: Id }>({ listData, renderItem, headerView }: Props<Row>) {
  const { bottom } = useSafeAreaInsets();
  const styles = useStyle();
  const [keyboardHeight, setKeyboardHeight] = useState(0);
  // On Android, the list makes room for the keyboard itself, by its bottom padding.
  useNoKeyboardAvoidanceOnAndroid();
  useEffect(() => (__ANDROID__ ? keyboardAvoidance.onHeight(setKeyboardHeight) : undefined), []);
  return (
    <FlatList
      data={listData}
      renderItem={({ item, index }) => renderItem(item, index)}
      keyExtractor={({ id }, index) => `Options_${id}_${index}`}
      ListHeaderComponent={headerView}
      stickyHeaderIndices={headerView && [0]}
      initialNumToRender={20}
      keyboardShouldPersistTaps="handled"
      keyboardDismissMode={keyboardAvoidance.whenDragged}
      showsVerticalScrollIndicator={false}
      bounces={false}
      style={styles.list}
      contentContainerStyle={{ paddingBottom: keyboardHeight || bottom }}
    />
  );
}

const useStyle = createStyleHook(({ colors }) => ({ list: { flex: 1, backgroundColor: colors.background } }));
