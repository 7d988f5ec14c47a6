import { useTheme } from '@react-navigation/native';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { useAppDispatch } from '@/components/hooks/storeHooks';
import { mirroredInRTL } from '@/components/icons/mirroredInRTL';
import { VectorIcon } from '@/components/icons/VectorIcon';
import { Touchable } from '@/components/Touchable';
import { TextDefault } from '@/components/typography/TextDefault';
import { t } from '@/i18n/translate';
import type { Id } from '@/services/records/schema';
import { getHistorySubCategoryIdPath } from '@/store/searchHistory/createSearchRouteParams';
import { SearchHistoryActions, type SearchHistoryEntry } from '@/store/searchHistory/slice';
import { Alignment } from '@/theme/alignment';
import { createStyleHook } from '@/theme/createStyleHook';
import { Metrics } from '@/theme/metrics';

type Props = {
  title: string;
  categoryId?: Id;
  categoryName?: string;
  subCategoryName?: string;
  deleteAble?: boolean;
  action?: () => void;
  rowStyle?: StyleProp<ViewStyle>;
};

/** Returns the texts of a row. The sub-category is only shown if the search was limited to it. */
export const toHistoryRowProps = (entry: SearchHistoryEntry) => ({
  title: entry.key,
  categoryId: entry.categoryId,
  categoryName: entry.categoryName,
  subCategoryName: getHistorySubCategoryIdPath(entry).length ? entry.subCategoryName : '',
});

export function HistoryRow(props: Props) {
  const { title, categoryId, categoryName, subCategoryName, deleteAble = true, action, rowStyle } = props;
  const { colors } = useTheme();
  const dispatch = useAppDispatch();
  const styles = useStyle();
  const categoryPath = [categoryName, subCategoryName].filter(Boolean).join(' > ');
  return (
    <View style={[styles.row, rowStyle]}>
      {deleteAble && (
        <Touchable
          aria-label={`${t('common:remove')} ${title}`}
          onPress={() => dispatch(SearchHistoryActions.removeSearchItem(title))}
          style={styles.remove}
        >
          <VectorIcon name="close" size={Metrics.icons.tiny} color={colors.lightFontColor} />
        </Touchable>
      )}
      <Touchable onPress={action} style={[styles.search, !deleteAble && Alignment.PLmedium]}>
        <View style={styles.texts}>
          <TextDefault numberOfLines={1}>{title}</TextDefault>
          {!!categoryId && !!categoryPath && (
            <TextDefault small numberOfLines={1} style={styles.location}>
              {categoryPath}
            </TextDefault>
          )}
        </View>
        <VectorIcon name="arrow_right" size={Metrics.icons.tiny} color={colors.lightFontColor} style={mirroredInRTL} />
      </Touchable>
    </View>
  );
}

const useStyle = createStyleHook(({ colors }) => ({
  row: {
    minHeight: 50,
    flexDirection: 'row',
    borderBottomWidth: Metrics.thinHorizontalLineHeight,
    borderColor: colors.horizontalLineLight,
  },
  remove: { width: 50, alignItems: 'center', justifyContent: 'center' },
  search: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 10, ...Alignment.PRmedium },
  texts: { flex: 1 },
  location: { color: colors.lightFontColor },
}));
