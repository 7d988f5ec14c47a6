import { FlashList, type FlashListProps, type FlashListRef } from '@shopify/flash-list';
import { type ComponentType, type ReactElement, useEffect, useRef } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { AdCard, type AdCardProps } from '@/components/adCards/AdCard';
import { AdSwipeCard } from '@/components/adCards/AdSwipeCard';
import { AD_TABLE_CARD_MIN_HEIGHT, AdTableCard } from '@/components/adCards/AdTableCard';
import { ErrorBoundary } from '@/components/ErrorBoundary';
import { ListFooter, type NextPage } from '@/components/lists/ListFooter';
import { SkeletonPlaceholder } from '@/components/skeletons/SkeletonPlaceholder';
import { repeatShapes, skeletonBar, skeletonColumn, skeletonRow } from '@/components/skeletons/shapes';
import { type ListLayout, ListType } from '@/config/ScreenConstants';
import { Metrics } from '@/theme/metrics';
import { isPropertyForSale } from '@/utils/checks';

/** The loaded pages of a list, and what it shows while it is loading, if it is empty and at its end. */
export type AdPages = Pick<FlashListProps<AdCardProps>, 'refreshControl'> & {
  cards: readonly AdCardProps[];
  /** The search text. When it changes, the list scrolls to the top. */
  searchText?: string;
  /** Whether the first page is loading. The list then shows a skeleton instead of the cards. */
  loading: boolean;
  empty: ReactElement;
  more: NextPage;
};

type Props = AdPages & {
  listType: ListLayout;
  /** Card component for the list layout. The default is `AdTableCard`. */
  listCard?: ComponentType<AdCardProps>;
  header?: ReactElement;
};

const HORIZONTAL_PADDING = 15;
const GAP = 15;

export function PagedAdList(props: Props) {
  const { cards, searchText = '', listType, loading, header, empty, more, refreshControl, listCard } = props;
  const list = useRef<FlashListRef<AdCardProps>>(null);
  // biome-ignore lint/correctness/useExhaustiveDependencies: scrolls to the top after a new search.
  useEffect(() => list.current?.scrollToOffset({ offset: 0, animated: false }), [searchText, loading]);
  const ListCard = listCard ?? AdTableCard;
  const isGrid = listType === ListType.grid;
  const cellWidth = (useWindowDimensions().width - 2 * HORIZONTAL_PADDING - GAP) / 2;
  const renderCard = (card: AdCardProps, index: number) => {
    const cardProps = { ...card, swiperKey: `swiper_${index}`, swipeAble: true, isSearchResults: true };
    if (listType === ListType.full) return <AdSwipeCard {...cardProps} />;
    if (!isGrid) return <ListCard {...cardProps} />;
    // Cards of properties for sale are taller, because they also show whether the property is ready to move in.
    const minHeight = isPropertyForSale(Number(card.propertyCategoryId)) ? 263 : 233;
    return (
      <AdCard
        {...cardProps}
        swiperWidth={cellWidth}
        imgContainer={styles.pictures}
        cardStyle={{ width: cellWidth, minHeight }}
      />
    );
  };
  return (
    <FlashList
      ref={list}
      // A new key for each layout, because `FlashList` can't change its number of columns.
      key={listType}
      data={loading ? [] : cards}
      numColumns={isGrid ? 2 : 1}
      // Includes the search text, so that all keys change with a new search. Otherwise, `FlashList` would scroll to the
      // ad that was at the top before the search.
      keyExtractor={({ id }, index) => `${searchText}_${id}_${index}`}
      renderItem={({ item, index }) => (
        <View style={[styles.cell, isGrid && index % 2 === 1 && styles.secondColumn]}>
          <ErrorBoundary resetKey={item.id} fallback={<View style={styles.gap} />}>
            {renderCard(item, index)}
          </ErrorBoundary>
        </View>
      )}
      // Twice the default, so that a fast scroll shows no empty space on a slow phone.
      drawDistance={500}
      onEndReached={more.load}
      onEndReachedThreshold={2}
      ListHeaderComponent={header}
      ListEmptyComponent={loading ? <SkeletonPlaceholder>{SKELETONS[listType]}</SkeletonPlaceholder> : empty}
      ListFooterComponent={cards.length && !loading ? <ListFooter {...more} /> : undefined}
      refreshControl={refreshControl}
      keyboardShouldPersistTaps="handled"
      contentContainerStyle={styles.content}
    />
  );
}

const CONTENT_WIDTH = Metrics.screenWidth - 2 * HORIZONTAL_PADDING;
const bottomGap = { marginBottom: GAP };
const gridCell = skeletonBar((CONTENT_WIDTH - GAP) / 2, 233, 8, { ...bottomGap, marginRight: GAP });

/** Skeletons with the size of the cards, so that the layout doesn't jump when the cards load. */
const SKELETONS = {
  [ListType.list]: skeletonColumn(
    {},
    ...repeatShapes(6, skeletonBar(CONTENT_WIDTH, AD_TABLE_CARD_MIN_HEIGHT, 8, bottomGap)),
  ),
  [ListType.grid]: skeletonColumn(
    {},
    ...repeatShapes(4, skeletonRow({ width: CONTENT_WIDTH + GAP }, gridCell, gridCell)),
  ),
  [ListType.full]: skeletonColumn(
    {},
    ...repeatShapes(3, skeletonBar(CONTENT_WIDTH, Metrics.screenWidth * 0.9, 8, bottomGap)),
  ),
};

const styles = StyleSheet.create({
  content: { paddingHorizontal: HORIZONTAL_PADDING, paddingTop: 5 },
  cell: { paddingBottom: GAP },
  secondColumn: { paddingLeft: GAP / 2 },
  pictures: { height: 150 },
  gap: { height: AD_TABLE_CARD_MIN_HEIGHT },
});
