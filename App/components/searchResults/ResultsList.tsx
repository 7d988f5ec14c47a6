import { FlashList, type FlashListProps, type FlashListRef } from '@shopify/flash-list';
import { type ComponentType, type ReactElement, useEffect, useRef } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { AdCard, type AdCardProps } from '@/components/adCards/AdCard';
import { AdSwipeCard } from '@/components/adCards/AdSwipeCard';
import { AdTableCard, TABLE_CARD_HEIGHT } from '@/components/adCards/AdTableCard';
import { Boundary } from '@/components/Boundary';
import { ListFooter } from '@/components/lists/ListFooter';
import { SkeletonPlaceholder } from '@/components/skeletons/SkeletonPlaceholder';
import { bar, column, row, times } from '@/components/skeletons/shapes';
import { type ListLayout, ListType } from '@/config/ScreenConstants';
import { Metrics } from '@/theme/metrics';
import { isPropertyForSale } from '@/utils/checks';

type Props = Pick<FlashListProps<AdCardProps>, 'refreshControl'> & {
  cards: readonly AdCardProps[];
  /** What was searched for: the results of another search begin at the top. */
  searched?: string;
  listType: ListLayout;
  /** The first page is on its way. */
  loading: boolean;
  /** The card of the list layout; without it, the plain one. */
  wideCard?: ComponentType<AdCardProps>;
  /** Scrolls with the cards. */
  header?: ReactElement;
  /** Stands in the place of the cards when there are none. */
  empty: ReactElement;
  /** What becomes of the next page. */
  more: { loading: boolean; failed: boolean; load: () => void; retry: () => void };
};

const INSET = 15;
const GAP = 15;

/** Cards of any number, which come page by page, in one of three layouts. */
export function ResultsList(props: Props) {
  const { cards, searched = '', listType, loading, header, empty, more, refreshControl, wideCard } = props;
  const list = useRef<FlashListRef<AdCardProps>>(null);
  // biome-ignore lint/correctness/useExhaustiveDependencies: the list itself would keep its place.
  useEffect(() => list.current?.scrollToOffset({ offset: 0, animated: false }), [searched, loading]);
  const WideCard = wideCard ?? AdTableCard;
  const isGrid = listType === ListType.grid;
  const cellWidth = (useWindowDimensions().width - 2 * INSET - GAP) / 2;
  const draw = (card: AdCardProps, index: number) => {
    const shown = { ...card, swiperKey: `swiper_${index}`, swipeAble: true, isSearchResults: true };
    if (listType === ListType.full) return <AdSwipeCard {...shown} />;
    if (!isGrid) return <WideCard {...shown} />;
    // Homes for sale say whether one can move in.
    const minHeight = isPropertyForSale(Number(card.propertyCategoryId)) ? 263 : 233;
    return (
      <AdCard
        {...shown}
        swiperWidth={cellWidth}
        imgContainer={styles.pictures}
        cardStyle={{ width: cellWidth, minHeight }}
      />
    );
  };
  return (
    <FlashList
      ref={list}
      // Another number of columns needs another list.
      key={listType}
      data={loading ? [] : cards}
      numColumns={isGrid ? 2 : 1}
      // The list scrolls to where it finds its top item's key again, so the keys of another search must differ.
      keyExtractor={({ id }, index) => `${searched}_${id}_${index}`}
      renderItem={({ item, index }) => (
        <View style={[styles.cell, isGrid && index % 2 === 1 && styles.second]}>
          <Boundary of={item.id} instead={<View style={styles.gap} />}>
            {draw(item, index)}
          </Boundary>
        </View>
      )}
      onEndReached={more.load}
      onEndReachedThreshold={2}
      ListHeaderComponent={header}
      ListEmptyComponent={loading ? <SkeletonPlaceholder>{SKELETONS[listType]}</SkeletonPlaceholder> : empty}
      ListFooterComponent={
        cards.length && !loading ? (
          <ListFooter loading={more.loading} failed={more.failed} onRetry={more.retry} />
        ) : undefined
      }
      refreshControl={refreshControl}
      keyboardShouldPersistTaps="handled"
      contentContainerStyle={styles.content}
    />
  );
}

const W = Metrics.screenWidth - 2 * INSET;
const space = { marginBottom: GAP };
const cell = bar((W - GAP) / 2, 233, 8, { ...space, marginRight: GAP });

/** As the cards will stand, so that nothing jumps when they come. */
const SKELETONS = {
  [ListType.list]: column({}, ...times(6, bar(W, TABLE_CARD_HEIGHT, 8, space))),
  [ListType.grid]: column({}, ...times(4, row({ width: W + GAP }, cell, cell))),
  [ListType.full]: column({}, ...times(3, bar(W, Metrics.screenWidth * 0.9, 8, space))),
};

const styles = StyleSheet.create({
  content: { paddingHorizontal: INSET, paddingTop: 5 },
  cell: { paddingBottom: GAP },
  second: { paddingLeft: GAP / 2 },
  pictures: { height: 150 },
  gap: { height: TABLE_CARD_HEIGHT },
});
