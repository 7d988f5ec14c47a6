import { useNavigation } from '@react-navigation/native';
import { memo } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { useSafeAreaTop } from '@/components/hooks/useSafeAreaTop';
import { InputIconView } from '@/components/inputs/InputIconView';
import { Pressable } from '@/components/Pressable';
import { TextDefault } from '@/components/typography/TextDefault';
import { NAVIGATION_SCREENS } from '@/config/RouteConstants';
import type { HeaderButtonId } from '@/config/ScreenConstants';
import { t } from '@/i18n/translate';
import { Animated, type SharedValue } from '@/platform/motion';
import { Alignment } from '@/theme/alignment';
import { createStyleHook } from '@/theme/createStyleHook';
import { Metrics } from '@/theme/metrics';
import { getDefaultHeaderHeight } from './getDefaultHeaderHeight';
import { HeaderBorder } from './HeaderBorder';
import { LeftButton, type LeftButtonProps } from './LeftButton';
import { RightButton, type RightButtonProps } from './RightButton';
import { TitleRow } from './TitleRow';
import { useCollapsingStyle } from './useCollapsingStyle';

type SearchBoxProps = {
  /** The last search text, shown instead of "Search". */
  searchText?: string;
  /** Called on a tap instead of opening the search screen. */
  searchBtnAction?: () => void;
  /** Vertical scroll offset of the screen. The search box collapses while the user scrolls down. */
  animatedValue?: SharedValue<number>;
};

export type SimpleHeaderProps = SearchBoxProps & {
  headerTitle?: string;
  leftIcon?: HeaderButtonId | '';
  leftButtonStyle?: StyleProp<ViewStyle>;
  backAction?: LeftButtonProps['backAction'];
  debounceTime?: number;
  rightButtonText?: RightButtonProps['rightButtonText'];
  rightButtonStyle?: StyleProp<ViewStyle>;
  rightDisabled?: boolean;
  nextScreen?: () => void;
  /** Shows a box below the title that opens the search screen. */
  showSearch?: boolean;
  /** Set if the screen has its own safe area view, so that the header adds no space for the status bar. */
  withSafeAreaView?: boolean;
  titleContainerStyle?: StyleProp<ViewStyle>;
};

export const SimpleHeader = memo(function SimpleHeader(props: SimpleHeaderProps) {
  const { headerTitle, leftIcon, rightButtonText, showSearch = false, withSafeAreaView = false } = props;
  const styles = useStyle();
  const statusBarHeight = useSafeAreaTop();
  return (
    <>
      <View style={[styles.bar, !withSafeAreaView && { paddingTop: statusBarHeight }]}>
        <TitleRow
          title={headerTitle}
          style={[styles.titleRow, props.titleContainerStyle]}
          left={
            !!leftIcon && (
              <LeftButton
                icon={leftIcon}
                style={props.leftButtonStyle}
                backAction={props.backAction}
                debounceTime={props.debounceTime}
              />
            )
          }
          right={
            <RightButton
              rightButtonText={rightButtonText}
              disabled={props.rightDisabled}
              nextScreen={props.nextScreen}
              style={[styles.right, props.rightButtonStyle]}
            />
          }
        />
        {showSearch && (
          <SearchBox
            searchText={props.searchText}
            searchBtnAction={props.searchBtnAction}
            animatedValue={props.animatedValue}
          />
        )}
      </View>
      <HeaderBorder />
    </>
  );
});

const SEARCH_ROW_HEIGHT = 65;

/** Looks like a search field, but opens the search screen. */
function SearchBox({ searchText, searchBtnAction, animatedValue }: SearchBoxProps) {
  const navigation = useNavigation();
  const styles = useStyle();
  const collapsingStyle = useCollapsingStyle(animatedValue, SEARCH_ROW_HEIGHT);
  return (
    <Animated.View style={[styles.search, collapsingStyle]}>
      <Pressable
        role="button"
        aria-label={[t('searchScreen:search'), searchText].filter(Boolean).join(': ')}
        onPress={() => (searchBtnAction ? searchBtnAction() : navigation.navigate(NAVIGATION_SCREENS.searchStack))}
        style={styles.box}
      >
        <InputIconView iconProps={{ iconName: 'search' }} />
        <TextDefault link numberOfLines={1} style={styles.hint}>
          {searchText || t('searchScreen:search')}
        </TextDefault>
      </Pressable>
    </Animated.View>
  );
}

const useStyle = createStyleHook(({ colors }) => ({
  bar: { width: '100%', alignItems: 'center', overflow: 'hidden', backgroundColor: colors.headerBackground },
  titleRow: { minHeight: getDefaultHeaderHeight() },
  right: { minWidth: Metrics.navBarHeight - 4, alignItems: 'center' },
  search: { width: '100%', ...Alignment.PHmedium },
  box: {
    height: 42,
    flexDirection: 'row',
    alignItems: 'center',
    borderRadius: 8,
    backgroundColor: colors.lightContainer,
    ...Alignment.MTsmall,
    ...Alignment.PHxSmall,
  },
  hint: { flex: 1, color: colors.lightFontColor, ...Alignment.PLxSmall },
}));
