import { useTheme } from '@react-navigation/native';
import { type ComponentRef, memo, type RefObject, useState } from 'react';
import { type StyleProp, type TextInput, View, type ViewStyle } from 'react-native';
import type { DropDownOption } from '@/components/dropDown/Select';
import { ZelDropDown } from '@/components/dropDown/ZelDropDown';
import { RNInput, type RNInputProps } from '@/components/inputs/RNInput';
import { TextDefault } from '@/components/typography/TextDefault';
import { t } from '@/i18n/translate';
import { fontScaling } from '@/platform/fontScaling';
import { Alignment } from '@/theme/alignment';
import { createStyleHook } from '@/theme/createStyleHook';
import { Fonts } from '@/theme/fonts';
import { Metrics } from '@/theme/metrics';
import { ClearButton } from './ClearButton';

export type SearchInputProps = {
  outerStyle?: StyleProp<ViewStyle>;
  /** Overrides the default props of the input. An `onChange` here replaces the handler that calls `setSearchText`. */
  inputProps?: Pick<RNInputProps, 'mainContainerProps' | 'RNInputProps'> & {
    ref?: RefObject<ComponentRef<typeof TextInput> | null>;
  };
  /** The initial text. When this prop changes, it replaces what the user has typed. */
  searchKeyword?: string;
  /** Calls `setSearchText` on every change instead of on submit. */
  onKeySearching?: boolean;
  setSearchText?: (search: { searchText: string }) => void;
  showClearBtn?: boolean;
  clearInputOnSearch?: boolean;
  clearAction?: () => void;
  /** Called to hide the search history: after the field has been cleared, and when the category list opens. */
  hideSearchHistory?: () => void;
  /** Name of the searched category, shown at the end of the field. */
  categoryInfo?: string;
  /** Shows a category dropdown at the end of the field. */
  categoryOption?: boolean;
  selectedCategory?: DropDownOption;
  dropDownTitle?: string;
  dropDownList?: readonly DropDownOption[];
  dropdownLoadingList?: boolean;
  onCategorySelection?: (option: DropDownOption) => void;
};

export const SearchInput = memo(function SearchInput(props: SearchInputProps) {
  const { inputProps, onKeySearching = false, setSearchText, showClearBtn = false, categoryInfo } = props;
  const { colors } = useTheme();
  const styles = useStyle();
  const { searchKeyword = '' } = props;
  const [lastKeyword, setLastKeyword] = useState(searchKeyword);
  const [searchText, setText] = useState(searchKeyword);
  // A new keyword from the parent component replaces what the user has typed.
  if (searchKeyword !== lastKeyword) {
    setLastKeyword(searchKeyword);
    setText(searchKeyword);
  }

  const clear = () => {
    setText('');
    props.clearAction?.();
    props.hideSearchHistory?.();
  };
  const submit = () => {
    if (onKeySearching) return;
    setSearchText?.({ searchText });
    if (props.clearInputOnSearch) clear();
  };

  return (
    <View style={[styles.row, props.outerStyle]}>
      <RNInput
        ref={inputProps?.ref}
        mainContainerProps={[styles.input, showClearBtn && styles.besideClearButton, inputProps?.mainContainerProps]}
        iconProps={{
          iconName: 'search',
          iconColor: props.selectedCategory ? colors.lightFontColor : colors.mainFontColor,
        }}
        RNInputProps={{
          // Screen readers otherwise only read the text that was searched for.
          ...(searchKeyword && { accessibilityHint: t('searchScreen:search') }),
          value: searchText,
          returnKeyType: onKeySearching ? 'default' : 'search',
          enablesReturnKeyAutomatically: false,
          placeholder: t('searchScreen:search'),
          ...FONT_SCALING,
          style: fontScaling.applyLimits(styles.text, FONT_SCALING),
          onChange: ({ nativeEvent }) => onKeySearching && setSearchText?.({ searchText: nativeEvent.text }),
          onSubmitEditing: submit,
          ...inputProps?.RNInputProps,
          onChangeText: setText,
        }}
        renderRightAccessory={() => showClearBtn && !!searchText && <ClearButton onPress={clear} />}
      />
      {props.categoryOption && (
        <ZelDropDown
          title={props.dropDownTitle}
          options={props.dropDownList}
          selectedOption={props.selectedCategory}
          loadingList={props.dropdownLoadingList}
          hideSearchHistory={props.hideSearchHistory}
          onSelection={props.onCategorySelection}
          dropdownStyle={styles.list}
          optionStyle={styles.option}
          dropdownSelectedContainerStyle={styles.category}
        />
      )}
      {!!categoryInfo && (
        <View style={styles.info}>
          <TextDefault
            medium
            small
            upperCase
            forceRTL={false}
            numberOfLines={1}
            maxFontSizeMultiplier={1.3}
            style={styles.infoText}
          >
            {categoryInfo}
          </TextDefault>
        </View>
      )}
    </View>
  );
});

const HEIGHT = 42;
/** Limits font scaling, since larger text wouldn't fit into the field. */
const FONT_SCALING = { maxFontSizeMultiplier: 1.5 };

const useStyle = createStyleHook(({ colors }) => ({
  row: {
    height: HEIGHT,
    flexDirection: 'row',
    alignItems: 'center',
    borderRadius: 8,
    backgroundColor: colors.lightContainer,
    ...Alignment.MTsmall,
  },
  input: { flex: 1, height: HEIGHT, ...Alignment.PHxSmall },
  besideClearButton: { paddingRight: 0 },
  text: { minHeight: '100%', paddingVertical: 0, textAlignVertical: 'center', ...Fonts.style.link },
  list: { width: Metrics.screenWidth - 30 },
  option: { minHeight: 40, ...Alignment.PHlarge },
  category: { maxWidth: '40%', height: 29.4, borderLeftWidth: 1, borderColor: colors.priceColor },
  info: {
    height: '60%',
    justifyContent: 'center',
    borderLeftWidth: 1,
    borderColor: colors.priceColor,
    ...Alignment.PLxSmall,
  },
  infoText: { maxWidth: 140, ...Alignment.MRsmall },
}));
