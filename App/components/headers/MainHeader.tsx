import { useNavigation } from '@react-navigation/native';
import { memo, useMemo, useState } from 'react';
import { Keyboard, Platform, View } from 'react-native';
import type { DropDownOption } from '@/components/dropDown/Select';
import { useAppSelector } from '@/components/hooks/storeHooks';
import { useSafeAreaTop } from '@/components/hooks/useSafeAreaTop';
import type { RNInputProps } from '@/components/inputs/RNInput';
import { TextDefault } from '@/components/typography/TextDefault';
import { SUB_CATEGORIES_IDS } from '@/config/CategoryConstants';
import { NAVIGATION_SCREENS } from '@/config/RouteConstants';
import { type HeaderButtonId, ICONS_NAME } from '@/config/ScreenConstants';
import { optionName } from '@/i18n/optionName';
import { t } from '@/i18n/translate';
import { isRTL } from '@/platform/flags';
import { Animated, type SharedValue } from '@/platform/motion';
import { VehicleCategoryLabels } from '@/services/adapters/vehicles';
import { CategorySelector } from '@/store/categories/selectors';
import { Alignment } from '@/theme/alignment';
import { createStyleHook } from '@/theme/createStyleHook';
import { Fonts } from '@/theme/fonts';
import { getDefaultHeaderHeight } from './getDefaultHeaderHeight';
import { HeaderBorder } from './HeaderBorder';
import { LeftButton } from './LeftButton';
import { RightButton } from './RightButton';
import { SearchInput } from './SearchInput';
import { TitleRow } from './TitleRow';
import { useCollapsingStyle } from './useCollapsingStyle';
import { useStartCategorySearch } from './useStartCategorySearch';

type Props = {
  headerTitle?: string;
  /** The home screen has a large title above the search field. After scrolling, a small title replaces it. */
  isHomeScreen?: boolean;
  onlyVehicleOptions?: boolean;
  leftIcon?: HeaderButtonId;
  /** Shows an edit button that opens the settings of the home screen's sections. */
  edit?: boolean;
  /** The text to search for. The parent component has to update it in an `onChange` handler in `inputProps`. */
  inputText?: string;
  inputProps?: Pick<RNInputProps, 'RNInputProps'>;
  /** Vertical scroll offset of the screen. The search field collapses while the user scrolls down. */
  animatedValue?: SharedValue<number>;
  hideSearchHistory?: () => void;
  clearAction?: () => void;
};

const CARS: DropDownOption = {
  label: VehicleCategoryLabels[isRTL ? 'ar' : 'en'].cars,
  value: String(SUB_CATEGORIES_IDS.Cars),
};

/** On phones, a tap on the header closes the keyboard. In browsers, a click outside the search field is enough. */
const needsKeyboardDismiss = () => Platform.OS !== 'web';

export const MainHeader = memo(function MainHeader(props: Props) {
  const { headerTitle, isHomeScreen = false, leftIcon, edit = false, inputText = '', animatedValue } = props;
  const styles = useStyle();
  const navigation = useNavigation();
  const statusBarHeight = useSafeAreaTop();
  const { options, loading } = useCategoryOptions(props.onlyVehicleOptions);
  const [category, setCategory] = useState(CARS);
  const search = useStartCategorySearch();
  // Without buttons, the screen itself has to keep the header below the status bar.
  const isBelowStatusBar = !!leftIcon || edit;
  const searchRowHeight = isHomeScreen ? 110 : 65;
  const collapsingStyle = useCollapsingStyle(animatedValue, searchRowHeight);
  return (
    <HeaderBorder onStartShouldSetResponder={needsKeyboardDismiss} onResponderRelease={Keyboard.dismiss}>
      <View style={[styles.bar, isBelowStatusBar && { paddingTop: statusBarHeight }]}>
        <TitleRow
          title={isHomeScreen && !animatedValue ? undefined : headerTitle}
          style={styles.titleRow}
          scrollOffset={isHomeScreen ? animatedValue : undefined}
          left={leftIcon && <LeftButton icon={leftIcon} />}
          right={
            edit && (
              <RightButton
                rightButtonText={ICONS_NAME.EDIT}
                nextScreen={() => navigation.navigate(NAVIGATION_SCREENS.homeSections)}
                style={styles.edit}
              />
            )
          }
        />
        <Animated.View style={[styles.search, collapsingStyle]}>
          {isHomeScreen && (
            <TextDefault medium role="heading" numberOfLines={1} maxFontSizeMultiplier={1.2} style={styles.largeTitle}>
              {headerTitle}
            </TextDefault>
          )}
          <SearchInput
            showClearBtn
            clearInputOnSearch
            categoryOption
            dropDownTitle={t('categoryScreen:allCategories')}
            selectedCategory={category}
            dropDownList={options}
            dropdownLoadingList={loading}
            clearAction={props.clearAction}
            hideSearchHistory={props.hideSearchHistory}
            inputProps={{ RNInputProps: { enablesReturnKeyAutomatically: true, ...props.inputProps?.RNInputProps } }}
            setSearchText={() => search(inputText, category)}
            onCategorySelection={(option) => {
              setCategory(option);
              search(inputText, option);
            }}
          />
        </Animated.View>
      </View>
    </HeaderBorder>
  );
});

function useCategoryOptions(onlyVehicles = false) {
  const carsFirst = true;
  const { categoryField, error } = useAppSelector((state) => CategorySelector(state, carsFirst));
  const options = useMemo(() => {
    // With `carsFirst`, the list starts with the two vehicle categories: "Cars" and "Other Vehicles".
    const shownCategories = onlyVehicles ? categoryField.slice(0, 2) : categoryField;
    return shownCategories.map((category) => ({ label: optionName(category), value: String(category.id) }));
  }, [categoryField, onlyVehicles]);
  // The categories are requested only after the home screen has rendered. Until then, they count as loading.
  return { options, loading: !categoryField.length && !error };
}

const useStyle = createStyleHook(({ colors }) => ({
  bar: { width: '100%', alignItems: 'center', overflow: 'hidden', backgroundColor: colors.headerBackground },
  titleRow: { minHeight: getDefaultHeaderHeight() },
  edit: { minWidth: 50 },
  search: { width: '100%', ...Alignment.PHmedium },
  largeTitle: { minHeight: 40, color: colors.whiteFontColor, fontSize: isRTL ? Fonts.size.h3 : Fonts.size.h2 },
}));
