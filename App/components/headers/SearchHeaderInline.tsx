import { type ComponentRef, memo, useRef } from 'react';
import { type StyleProp, type TextInput, View, type ViewStyle } from 'react-native';
import { focusOn } from '@/components/overlay/useFocusBack';
import { ICONS_NAME } from '@/config/ScreenConstants';
import { t } from '@/i18n/translate';
import { Alignment } from '@/theme/alignment';
import { themedStyles } from '@/theme/themedStyles';
import { HeaderRule } from './HeaderRule';
import { LeftButton } from './LeftButton';
import { SearchInput, type SearchInputProps } from './SearchInput';

type Props = Pick<
  SearchInputProps,
  'searchKeyword' | 'onKeySearching' | 'inputProps' | 'clearAction' | 'setSearchText'
> & {
  /** The category that is searched. */
  headerTitle?: string;
  mainStyle?: StyleProp<ViewStyle>;
  leftButtonStyle?: StyleProp<ViewStyle>;
  /** In place of leaving the screen. */
  backAction?: () => void;
  titleContainerStyle?: SearchInputProps['outerStyle'];
};

/** The way back and the search field in one row. */
export const SearchHeaderInline = memo(function SearchHeaderInline(props: Props) {
  const { headerTitle, searchKeyword, mainStyle, leftButtonStyle, backAction, ...others } = props;
  const { titleContainerStyle, inputProps, clearAction, ...search } = others;
  const own = useRef<ComponentRef<typeof TextInput>>(null);
  const field = inputProps?.ref ?? own;
  const styles = useStyle();
  return (
    <>
      <View style={[styles.bar, mainStyle]}>
        <LeftButton icon={ICONS_NAME.BACK} style={leftButtonStyle} backAction={backAction} />
        <SearchInput
          {...search}
          showClearBtn
          categoryInfo={headerTitle}
          searchKeyword={searchKeyword}
          clearAction={() => {
            clearAction?.();
            focusOn(field);
          }}
          inputProps={{
            ...inputProps,
            ref: field,
            RNInputProps: { placeholder: searchKeyword || t('searchScreen:search'), ...inputProps?.RNInputProps },
          }}
          outerStyle={[styles.search, titleContainerStyle]}
        />
      </View>
      <HeaderRule />
    </>
  );
});

const useStyle = themedStyles(({ colors }) => ({
  bar: {
    width: '100%',
    flexDirection: 'row',
    alignItems: 'center',
    backgroundColor: colors.headerBackground,
    ...Alignment.PVmedium,
  },
  search: { flex: 1, marginTop: 0, ...Alignment.MRlarge },
}));
