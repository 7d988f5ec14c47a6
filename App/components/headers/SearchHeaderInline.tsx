import { type ComponentRef, memo, useRef } from 'react';
import { type StyleProp, type TextInput, View, type ViewStyle } from 'react-native';
import { focusInBrowser } from '@/components/overlay/useRestoreFocusOnClose';
import { ICONS_NAME } from '@/config/ScreenConstants';
import { t } from '@/i18n/translate';
import { Alignment } from '@/theme/alignment';
import { createStyleHook } from '@/theme/createStyleHook';
import { HeaderBorder } from './HeaderBorder';
import { LeftButton } from './LeftButton';
import { SearchInput, type SearchInputProps } from './SearchInput';
import { useScreenReaderFocus } from './useScreenReaderFocus';

type Props = Pick<
  SearchInputProps,
  'searchKeyword' | 'onKeySearching' | 'inputProps' | 'clearAction' | 'setSearchText'
> & {
  /** Name of the category that is searched. */
  headerTitle?: string;
  mainStyle?: StyleProp<ViewStyle>;
  leftButtonStyle?: StyleProp<ViewStyle>;
  backAction?: () => void;
  titleContainerStyle?: SearchInputProps['outerStyle'];
};

export const SearchHeaderInline = memo(function SearchHeaderInline(props: Props) {
  const { headerTitle, searchKeyword, inputProps, clearAction } = props;
  const defaultRef = useRef<ComponentRef<typeof TextInput>>(null);
  const inputRef = inputProps?.ref ?? defaultRef;
  useScreenReaderFocus(inputRef);
  const styles = useStyle();
  return (
    <>
      <View style={[styles.bar, props.mainStyle]}>
        <LeftButton icon={ICONS_NAME.BACK} style={props.leftButtonStyle} backAction={props.backAction} />
        <SearchInput
          onKeySearching={props.onKeySearching}
          setSearchText={props.setSearchText}
          showClearBtn
          categoryInfo={headerTitle}
          searchKeyword={searchKeyword}
          clearAction={() => {
            clearAction?.();
            focusInBrowser(inputRef);
          }}
          inputProps={{
            ...inputProps,
            ref: inputRef,
            // After the user has cleared the field, its placeholder is the text of the current search.
            RNInputProps: { placeholder: searchKeyword || t('searchScreen:search'), ...inputProps?.RNInputProps },
          }}
          outerStyle={[styles.search, props.titleContainerStyle]}
        />
      </View>
      <HeaderBorder />
    </>
  );
});

const useStyle = createStyleHook(({ colors }) => ({
  bar: {
    width: '100%',
    flexDirection: 'row',
    alignItems: 'center',
    backgroundColor: colors.headerBackground,
    ...Alignment.PVmedium,
  },
  search: { flex: 1, marginTop: 0, ...Alignment.MRlarge },
}));
