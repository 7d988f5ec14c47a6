import { memo, useRef } from 'react';
import { type LayoutChangeEvent, View } from 'react-native';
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
  const sections = filteringList.filter(
    ({ key, isActive }) => isActive && !isEmpty && (key === RECENTLY_VIEWED || (homeAdItems[key] ?? 0) > 0),
  );
  const drawn = useGradually(sections.length);
  const holdPlace = useHeldPlace(scroll, sections.some(({ key }) => key === RECENTLY_VIEWED) ? ROW : 0);
  if (!sections.length)
    return <EmptyView text={t('homeScreen:noData')} error={isEmpty ? error : undefined} onRetry={onRetry} />;
  const later = sections.length - drawn;
  return (
    <>
      {sections.slice(0, drawn).map(({ key, title }) => {
        const row = (
          <Boundary key={key}>
            <HomeRow filterItemKey={key} filterCategory={title} />
          </Boundary>
        );
        if (key !== RECENTLY_VIEWED) return row;
        return (
          <View key={key} onLayout={holdPlace}>
            {row}
          </View>
        );
      })}
      {later > 0 && <View style={{ height: later * ROW }} />}
    </>
  );
});

/** How high a row is with its button: so much room is left for each that is still to be drawn. */
const ROW = 310;

/** The recently viewed ads come with the first ad that is opened: whoever had scrolled past their place finds the home as it was left. */
function useHeldPlace({ scrollRef, scrollOffset }: Scroll, roomAtFirst: number) {
  const height = useRef(roomAtFirst);
  return ({ nativeEvent: { layout } }: LayoutChangeEvent) => {
    // A browser measures what it hides, too.
    if (!layout.width) return;
    const grown = layout.height - height.current;
    height.current = layout.height;
    const offset = scrollOffset.value;
    if (offset > layout.y) scrollRef.current?.scrollTo({ y: offset + grown, animated: false });
  };
}
