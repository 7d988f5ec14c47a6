import { FlashList } from '@shopify/flash-list';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useAppDispatch } from '@/components/hooks/storeHooks';
import { EmptyView } from '@/components/lists/EmptyView';
import { ListFooter } from '@/components/lists/ListFooter';
import { PullToRefresh } from '@/components/PullToRefresh';
import { ScreenLayout } from '@/components/ScreenLayout';
import { REVIEW_LIST_SCR } from '@/components/skeletons/SkeletonLayouts';
import { SkeletonPlaceholder } from '@/components/skeletons/SkeletonPlaceholder';
import type { ScreenProps } from '@/navigation/params';
import { Alignment } from '@/theme/alignment';
import { createStyleHook } from '@/theme/createStyleHook';
import { ReviewItem } from '../components/ReviewItem';
import { usePagedList } from '../hooks/usePagedList';
import { FORCE_REFETCH } from '../store/OffersApi';
import { offerQueries } from '../store/offerQueries';

export default function ReviewList({ route }: ScreenProps<'RewardReviewListScreen'>) {
  const { offerId } = route.params;
  const dispatch = useAppDispatch();
  const { bottom } = useSafeAreaInsets();
  const styles = useStyle();

  const reviews = usePagedList(
    (curPage) => dispatch(offerQueries.getOfferReviews.initiate({ offerId, curPage }, FORCE_REFETCH)),
    ({ reviews, meta }) => ({ items: reviews, hasMore: reviews.length > 0 && !!meta?.nextPage }),
  );
  return (
    <ScreenLayout header={{ headerTitle: 'Review List' }}>
      <FlashList
        // Makes the list focusable, so that it can be scrolled with the keyboard. Its items aren't focusable.
        tabIndex={0}
        data={reviews.items}
        keyExtractor={({ offerReviewId }, index) => `${offerReviewId}_${index}`}
        renderItem={({ item }) => <ReviewItem {...item} />}
        onEndReached={reviews.more.load}
        onEndReachedThreshold={0.8}
        ListEmptyComponent={
          reviews.loading ? (
            <SkeletonPlaceholder>{REVIEW_LIST_SCR}</SkeletonPlaceholder>
          ) : (
            <EmptyView error={reviews.error} onRetry={reviews.more.retry} />
          )
        }
        ListFooterComponent={reviews.items.length ? <ListFooter {...reviews.more} /> : undefined}
        refreshControl={<PullToRefresh refreshing={reviews.refreshing} onRefresh={reviews.refresh} />}
        contentContainerStyle={{ ...styles.content, paddingBottom: bottom }}
      />
    </ScreenLayout>
  );
}

const useStyle = createStyleHook(() => ({
  content: { ...Alignment.PHmedium },
}));
