import { memo } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import type { HeaderButtonId } from '@/config/ScreenConstants';
import { Alignment } from '@/theme/alignment';
import { createStyleHook } from '@/theme/createStyleHook';
import { Metrics } from '@/theme/metrics';
import { HeaderBorder } from './HeaderBorder';
import { LeftButton } from './LeftButton';
import { RightButton, type RightButtonProps } from './RightButton';
import { SearchInput, type SearchInputProps } from './SearchInput';
import { TitleRow } from './TitleRow';

type Props = Pick<SearchInputProps, 'onKeySearching' | 'setSearchText'> & {
  headerTitle?: string;
  leftIcon?: HeaderButtonId;
  leftButtonStyle?: StyleProp<ViewStyle>;
  rightButtonText?: RightButtonProps['rightButtonText'];
  rightButtonStyle?: StyleProp<ViewStyle>;
  rightButtonDisabled?: boolean;
  nextScreen?: () => void;
  mainStyle?: StyleProp<ViewStyle>;
  titleContainerStyle?: StyleProp<ViewStyle>;
};

export const SearchHeader = memo(function SearchHeader(props: Props) {
  const { headerTitle, leftIcon, rightButtonText, rightButtonDisabled, onKeySearching, setSearchText } = props;
  const styles = useStyle();
  return (
    <>
      <View style={[styles.bar, props.mainStyle]}>
        <TitleRow
          title={headerTitle}
          style={[Alignment.PVmedium, props.titleContainerStyle]}
          left={leftIcon && <LeftButton icon={leftIcon} style={props.leftButtonStyle} />}
          right={
            <RightButton
              rightButtonText={rightButtonText}
              disabled={rightButtonDisabled}
              nextScreen={props.nextScreen}
              style={[styles.right, props.rightButtonStyle]}
            />
          }
        />
        <SearchInput outerStyle={Alignment.MHmedium} onKeySearching={onKeySearching} setSearchText={setSearchText} />
      </View>
      <HeaderBorder />
    </>
  );
});

const useStyle = createStyleHook(({ colors }) => ({
  bar: { width: '100%', backgroundColor: colors.headerBackground, ...Alignment.PVmedium },
  right: { minWidth: Metrics.icons.large, alignItems: 'center', ...Alignment.MRsmall },
}));
