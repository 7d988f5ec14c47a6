import { memo, useRef } from 'react';
import { type LayoutChangeEvent, StyleSheet, View } from 'react-native';
import { Boundary } from '@/components/Boundary';
import { useAppSelector } from '@/components/hooks/storeHooks';
import type { useAnimatedScrollView } from '@/components/hooks/useAnimatedScrollView';
import { useGradually } from '@/components/hooks/useGradually';
import { EmptyView } from '@/components/lists/EmptyView';
import { t } from '@/i18n/translate';
import { HomeAdCountSelector, HomeSectionSelector, RECENTLY_VIEWED } from '@/store/home/selectors';
import { HomeRow } from './HomeRow';

type Scroll = Pick<ReturnType<typeof useAnimatedScrollView>, 'scrollRef' | 'scrollOffset'>;

type Props = Scroll & {
  /** There is no ad in any row. */
  isEmpty: boolean;
  /** Why there is none. */
  error?: string;
  onRetry: () => void;
};

/** A row for each section that the user has chosen and that has ads. */
export const HomeRows = memo(function HomeRows({ isEmpty, error, onRetry, ...scroll }: Props) {
  const { homeAdItems } = useAppSelector(HomeAdCountSelector);
  const { filteringList } = useAppSelector(HomeSectionSelector);
  const holdPlace = useHeldPlace(scroll);

  const sections = filteringList.filter(
    ({ key, isActive }) => isActive && !isEmpty && (key === RECENTLY_VIEWED || (homeAdItems[key] ?? 0) > 0),
  );
  const drawn = useGradually(sections.length);
  if (!sections.length)
    return <EmptyView text={t('homeScreen:noData')} error={isEmpty ? error : undefined} onRetry={onRetry} />;
  return sections.map(({ key, title }, index) => (
    <View
      key={key}
      onLayout={key === RECENTLY_VIEWED ? holdPlace : undefined}
      style={index < drawn ? undefined : styles.later}
    >
      {index < drawn && (
        <Boundary>
          <HomeRow filterItemKey={key} filterCategory={title} />
        </Boundary>
      )}
    </View>
  ));
});

/** The recently viewed ads come with the first ad that is opened: whoever had scrolled past their place finds the home as it was left. */
function useHeldPlace({ scrollRef, scrollOffset }: Scroll) {
  const height = useRef(0);
  return ({ nativeEvent: { layout } }: LayoutChangeEvent) => {
    // A browser measures what it hides, too.
    if (!layout.width) return;
    const grown = layout.height - height.current;
    height.current = layout.height;
    const offset = scrollOffset.value;
    if (offset > layout.y) scrollRef.current?.scrollTo({ y: offset + grown, animated: false });
  };
}

/** As high as a row with its button. */
const styles = StyleSheet.create({ later: { height: 310 } });
