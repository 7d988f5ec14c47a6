import { useTheme } from '@react-navigation/native';
import { memo, useRef, useState } from 'react';
import { FlatList, View } from 'react-native';
import { useAppSelector } from '@/components/hooks/storeHooks';
import { VectorIcon } from '@/components/icons/VectorIcon';
import { Pressable } from '@/components/Pressable';
import { ScreenLayout } from '@/components/ScreenLayout';
import { Touchable } from '@/components/Touchable';
import { TextDefault } from '@/components/typography/TextDefault';
import { ICON_TYPES } from '@/config/CommonEnums';
import { ICONS_NAME } from '@/config/ScreenConstants';
import { optionName } from '@/i18n/optionName';
import { t } from '@/i18n/translate';
import type { ScreenProps } from '@/navigation/params';
import { goBackWithResult } from '@/navigation/screenResult';
import { CountryPickerSelector } from '@/store/adOptions/selectors';
import { Alignment } from '@/theme/alignment';
import { createStyleHook } from '@/theme/createStyleHook';
import { Metrics } from '@/theme/metrics';
import { scaleByFontScale } from '@/theme/scaleByFontScale';
import { groupByFirstLetter } from './groupByFirstLetter';

const ROW_HEIGHT = scaleByFontScale(45);
const HEADING_HEIGHT = scaleByFontScale(25);
const INDEX_WIDTH = 25;
const buttonStyle = { minWidth: 65 };

/** Lets the user select a nationality. The previous screen receives it as its `countryId` parameter. */
export default memo(function CountryPicker({ navigation, route }: ScreenProps<'CountryPicker'>) {
  const styles = useStyle();
  const { colors } = useTheme();
  const countries = useAppSelector(CountryPickerSelector);
  const [countryId, setCountryId] = useState(route.params?.countryId);
  const listRef = useRef<FlatList>(null);

  const rows = groupByFirstLetter(countries);
  const headingIndexes = rows.flatMap((row, index) => ('letter' in row ? [index] : []));
  /** Computes a row's offset from the fixed heights, because the list also scrolls to rows that aren't rendered yet. */
  const getOffset = (index: number) => {
    const headingsAbove = headingIndexes.filter((headingIndex) => headingIndex < index).length;
    return headingsAbove * HEADING_HEIGHT + (index - headingsAbove) * ROW_HEIGHT;
  };
  const isSelected = (key: string) => key === String(countryId);
  // Start five rows above the selected country, so that it appears near the middle of the screen.
  const [initialIndex] = useState(() => rows.findIndex((row) => 'key' in row && isSelected(row.key)) - 5);
  return (
    <ScreenLayout
      header={{
        headerTitle: t('countryPickerScreen:headerTitle'),
        leftIcon: ICONS_NAME.CANCEL,
        leftButtonStyle: buttonStyle,
        rightButtonText: ICONS_NAME.DONE,
        rightButtonStyle: buttonStyle,
        nextScreen: () => goBackWithResult(navigation, { countryId }),
      }}
      hasBottomInset
      style={styles.screen}
    >
      <FlatList
        ref={listRef}
        data={rows}
        extraData={countryId}
        keyExtractor={(row) => ('letter' in row ? row.letter : row.key)}
        renderItem={({ item }) =>
          'letter' in item ? (
            <View style={styles.heading}>
              <TextDefault small semiBold role="heading">
                {item.letter}
              </TextDefault>
            </View>
          ) : (
            <Touchable
              role="radio"
              aria-checked={isSelected(item.key)}
              onPress={() => setCountryId(item.key)}
              style={styles.row}
            >
              <TextDefault link numberOfLines={1} style={[styles.name, isSelected(item.key) && styles.selectedText]}>
                {optionName({ name: item.value, translation: item.translation })}
              </TextDefault>
              {isSelected(item.key) && (
                <VectorIcon
                  iconType={ICON_TYPES.Ionicons}
                  name="checkmark-sharp"
                  size={Metrics.icons.small}
                  color={colors.primary}
                />
              )}
            </Touchable>
          )
        }
        getItemLayout={(_, index) => ({
          index,
          offset: getOffset(index),
          length: headingIndexes.includes(index) ? HEADING_HEIGHT : ROW_HEIGHT,
        })}
        stickyHeaderIndices={headingIndexes}
        initialScrollIndex={Math.max(0, initialIndex)}
        initialNumToRender={20}
        ListEmptyComponent={
          <TextDefault center style={styles.empty}>
            {t('common:noData')}
          </TextDefault>
        }
        keyboardShouldPersistTaps="handled"
        showsVerticalScrollIndicator={false}
        style={styles.list}
      />
      <View style={styles.index}>
        {headingIndexes.map((headingIndex) => {
          const row = rows[headingIndex];
          const letter = row && 'letter' in row ? row.letter : '';
          return (
            <Pressable
              key={letter}
              role="button"
              aria-label={letter}
              onPress={() => listRef.current?.scrollToOffset({ offset: getOffset(headingIndex), animated: false })}
              style={styles.letter}
            >
              <TextDefault small medium allowFontScaling={false} style={styles.selectedText}>
                {letter}
              </TextDefault>
            </Pressable>
          );
        })}
      </View>
    </ScreenLayout>
  );
});

const useStyle = createStyleHook(({ colors }) => ({
  screen: { flexDirection: 'row' },
  list: { flex: 1 },
  heading: {
    height: HEADING_HEIGHT,
    justifyContent: 'center',
    backgroundColor: colors.lightBackgroundColor,
    ...Alignment.PHlarge,
  },
  row: {
    height: ROW_HEIGHT,
    flexDirection: 'row',
    alignItems: 'center',
    borderBottomWidth: Metrics.thinHorizontalLineHeight,
    borderColor: colors.lightBackgroundColor,
    ...Alignment.PHlarge,
  },
  empty: { color: colors.lightFontColor, ...Alignment.Plarge },
  name: { flex: 1 },
  selectedText: { color: colors.primary },
  index: { width: INDEX_WIDTH, ...Alignment.PVsmall },
  letter: { flex: 1, maxHeight: 25, alignItems: 'center', justifyContent: 'center' },
}));
