import { useTheme } from '@react-navigation/native';
import { memo, useRef, useState } from 'react';
import { FlatList, Pressable, View } from 'react-native';
import { useAppSelector } from '@/components/hooks/storeHooks';
import { VectorIcon } from '@/components/icons/VectorIcon';
import { Screen } from '@/components/Screen';
import { Touch } from '@/components/Touch';
import { TextDefault } from '@/components/typography/TextDefault';
import { ICON_TYPES } from '@/config/CommonEnums';
import { ICONS_NAME } from '@/config/ScreenConstants';
import { optionName } from '@/i18n/optionName';
import { t } from '@/i18n/translate';
import { answerBelow } from '@/navigation/answerBelow';
import type { ScreenProps } from '@/navigation/params';
import { CountryPickerSelector } from '@/store/adOptions/selectors';
import { Alignment } from '@/theme/alignment';
import { forText } from '@/theme/forText';
import { Metrics } from '@/theme/metrics';
import { themedStyles } from '@/theme/themedStyles';
import { alphabetical } from './alphabet';

const ROW = forText(45);
const HEADING = forText(25);
const INDEX = 25;
const buttonStyle = { minWidth: 65 };

/** Chooses a nationality for the screen below, which finds it in its own `countryId`. */
export default memo(function CountryPicker({ navigation, route }: ScreenProps<'CountryPicker'>) {
  const styles = useStyle();
  const { colors } = useTheme();
  const countries = useAppSelector(CountryPickerSelector);
  const [countryId, setCountryId] = useState(route.params?.countryId);
  const list = useRef<FlatList>(null);

  const rows = alphabetical(countries);
  const headings = rows.flatMap((row, index) => ('letter' in row ? [index] : []));
  /** Every height is known, so the list can jump to where it has not drawn yet. */
  const offsetOf = (index: number) => {
    const above = headings.filter((heading) => heading < index).length;
    return above * HEADING + (index - above) * ROW;
  };
  const isChosen = (key: string) => key === String(countryId);
  // What was chosen before is in sight, below its neighbours.
  const [first] = useState(() => rows.findIndex((row) => 'key' in row && isChosen(row.key)) - 5);
  return (
    <Screen
      header={{
        headerTitle: t('countryPickerScreen:headerTitle'),
        leftIcon: ICONS_NAME.CANCEL,
        leftButtonStyle: buttonStyle,
        rightButtonText: ICONS_NAME.DONE,
        rightButtonStyle: buttonStyle,
        nextScreen: () => answerBelow(navigation, { countryId }),
      }}
      aboveHomeLine
      style={styles.screen}
    >
      <FlatList
        ref={list}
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
            <Touch
              role="radio"
              aria-checked={isChosen(item.key)}
              onPress={() => setCountryId(item.key)}
              style={styles.row}
            >
              <TextDefault link numberOfLines={1} style={[styles.name, isChosen(item.key) && styles.chosen]}>
                {optionName({ name: item.value, translation: item.translation })}
              </TextDefault>
              {isChosen(item.key) && (
                <VectorIcon
                  iconType={ICON_TYPES.Ionicons}
                  name="checkmark-sharp"
                  size={Metrics.icons.small}
                  color={colors.primary}
                />
              )}
            </Touch>
          )
        }
        getItemLayout={(_, index) => ({
          index,
          offset: offsetOf(index),
          length: headings.includes(index) ? HEADING : ROW,
        })}
        stickyHeaderIndices={headings}
        initialScrollIndex={Math.max(0, first)}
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
        {headings.map((heading) => {
          const row = rows[heading];
          const letter = row && 'letter' in row ? row.letter : '';
          return (
            <Pressable
              key={letter}
              role="button"
              aria-label={letter}
              onPress={() => list.current?.scrollToOffset({ offset: offsetOf(heading), animated: false })}
              style={styles.letter}
            >
              <TextDefault small medium allowFontScaling={false} style={styles.chosen}>
                {letter}
              </TextDefault>
            </Pressable>
          );
        })}
      </View>
    </Screen>
  );
});

const useStyle = themedStyles(({ colors }) => ({
  screen: { flexDirection: 'row' },
  list: { flex: 1 },
  heading: {
    height: HEADING,
    justifyContent: 'center',
    backgroundColor: colors.lightBackgroundColor,
    ...Alignment.PHlarge,
  },
  row: {
    height: ROW,
    flexDirection: 'row',
    alignItems: 'center',
    borderBottomWidth: Metrics.thinHorizontalLineHeight,
    borderColor: colors.lightBackgroundColor,
    ...Alignment.PHlarge,
  },
  empty: { color: colors.lightFontColor, ...Alignment.Plarge },
  name: { flex: 1 },
  chosen: { color: colors.primary },
  index: { width: INDEX, ...Alignment.PVsmall },
  letter: { flex: 1, maxHeight: 25, alignItems: 'center', justifyContent: 'center' },
}));
