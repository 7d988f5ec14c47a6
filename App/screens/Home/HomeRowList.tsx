import { memo, useRef } from 'react';
import { type LayoutChangeEvent, View } from 'react-native';
import { ErrorBoundary } from '@/components/ErrorBoundary';
import { useAppSelector } from '@/components/hooks/storeHooks';
import type { useAnimatedScrollView } from '@/components/hooks/useAnimatedScrollView';
import { useProgressiveRenderCount } from '@/components/hooks/useProgressiveRenderCount';
import { EmptyView } from '@/components/lists/EmptyView';
import { t } from '@/i18n/translate';
import { HomeAdCountSelector, HomeSectionSelector, RECENTLY_VIEWED_KEY } from '@/store/home/selectors';
import { HomeRow } from './HomeRow';

type Scroll = Pick<ReturnType<typeof useAnimatedScrollView>, 'scrollRef' | 'scrollOffset'>;

type Props = Scroll & {
  /** Whether there are no ads in any section, usually because they failed to load. */
  isEmpty: boolean;
  error?: string;
  onRetry: () => void;
};

/** The active sections of the home screen. Sections without ads are left out. */
export const HomeRowList = memo(function HomeRowList({ isEmpty, error, onRetry, ...scroll }: Props) {
  const { homeAdItems } = useAppSelector(HomeAdCountSelector);
  const { filteringList } = useAppSelector(HomeSectionSelector);
  const hasAds = (key: string) => key === RECENTLY_VIEWED_KEY || (homeAdItems[key] ?? 0) > 0;
  const sections = isEmpty ? [] : filteringList.filter(({ key, isActive }) => isActive && hasAds(key));
  // The rows are rendered one after another. Until then, an empty view below them reserves `ROW_HEIGHT` for each.
  const renderedCount = useProgressiveRenderCount(sections.length);
  const hasRecentlyViewed = sections.some(({ key }) => key === RECENTLY_VIEWED_KEY);
  const reservedHeight = hasRecentlyViewed ? ROW_HEIGHT : 0;
  // When the row of recently viewed ads changes its height, this handler scrolls by the difference.
  const keepScrollPosition = useStableScrollPosition(scroll, reservedHeight);
  if (!sections.length)
    return <EmptyView text={t('homeScreen:noData')} error={isEmpty ? error : undefined} onRetry={onRetry} />;
  const remainingCount = sections.length - renderedCount;
  return (
    <>
      {sections.slice(0, renderedCount).map(({ key, title }) => {
        const row = (
          <ErrorBoundary key={key}>
            <HomeRow filterItemKey={key} filterCategory={title} />
          </ErrorBoundary>
        );
        if (key !== RECENTLY_VIEWED_KEY) return row;
        return (
          <View key={key} onLayout={keepScrollPosition}>
            {row}
          </View>
        );
      })}
      {remainingCount > 0 && <View style={{ height: remainingCount * ROW_HEIGHT }} />}
    </>
  );
});

/** Approximate height of a row, reserved for each row that isn't rendered yet. */
const ROW_HEIGHT = 310;

/**
 * Keeps the visible rows in place when the recently viewed ads appear above them, after an ad was opened. Returns the
 * `onLayout` handler for the row of recently viewed ads.
 */
function useStableScrollPosition({ scrollRef, scrollOffset }: Scroll, initialHeight: number) {
  const height = useRef(initialHeight);
  return ({ nativeEvent: { layout } }: LayoutChangeEvent) => {
    // Browsers also report the layout of hidden screens, with a width of 0.
    if (!layout.width) return;
    const heightChange = layout.height - height.current;
    // The row also moves when the header collapses. Scrolling then would stop the user's fling. Phones round the edges
    // of views to whole pixels, so the height of a moving row varies by a pixel, which is less than one layout unit.
    if (Math.abs(heightChange) < 1) return;
    height.current = layout.height;
    const offset = scrollOffset.value;
    if (offset > layout.y) scrollRef.current?.scrollTo({ y: offset + heightChange, animated: false });
  };
}
