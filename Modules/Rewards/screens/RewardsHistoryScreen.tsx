import { useFocusEffect } from '@react-navigation/native';
import { FlashList } from '@shopify/flash-list';
import { useCallback, useEffect, useState } from 'react';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useAppDispatch } from '@/components/hooks/storeHooks';
import { useRegisterDevice } from '@/components/hooks/useRegisterDevice';
import { EmptyView } from '@/components/lists/EmptyView';
import { ListFooter } from '@/components/lists/ListFooter';
import { PullToRefresh } from '@/components/PullToRefresh';
import { ScreenLayout } from '@/components/ScreenLayout';
import { REWARDS_HISTORY_SCREEN } from '@/components/skeletons/SkeletonLayouts';
import { t } from '@/i18n/translate';
import { runAfterInteractions } from '@/platform/interactions';
import { onReconnect } from '@/utils/connection';
import { RewardCard } from '../components/RewardCard';
import { RewardsDashboard } from '../components/RewardsDashboard';
import { usePagedList } from '../hooks/usePagedList';
import { FORCE_REFETCH, type RewardsDashboardSummary, refetchDashboardSummary } from '../store/OffersApi';
import { offerQueries } from '../store/offerQueries';

const PER_PAGE = 10;

export default function RewardsHistoryScreen() {
  const dispatch = useAppDispatch();
  const { bottom } = useSafeAreaInsets();
  const { registerDeviceWrapper } = useRegisterDevice();
  const [summary, setSummary] = useState<RewardsDashboardSummary>();
  const [hasSummaryResponse, setHasSummaryResponse] = useState(false);

  const loadSummary = useCallback(async () => {
    const response = await refetchDashboardSummary();
    // After an error, keep showing the previous summary.
    if (!response.error) setSummary(response.summary);
    setHasSummaryResponse(true);
  }, []);
  // Reload the summary whenever the screen is focused, because the customer may have paid for a plan.
  useFocusEffect(
    useCallback(
      () =>
        runAfterInteractions(() => {
          // Rewards has its own push notifications. If they are turned off, this offers to open the settings.
          registerDeviceWrapper();
          void loadSummary();
        }),
      [registerDeviceWrapper, loadSummary],
    ),
  );

  useEffect(() => onReconnect(() => void loadSummary()), [loadSummary]);

  const claims = usePagedList(
    (curPage) => dispatch(offerQueries.getRewardsHistory.initiate({ curPage, perPage: PER_PAGE }, FORCE_REFETCH)),
    ({ data, meta }, page) => ({
      items: data,
      hasMore: data.length > 0 && page * PER_PAGE < (meta?.totalResults ?? 0),
    }),
  );
  const refresh = () => {
    void loadSummary();
    claims.refresh();
  };
  const retry = () => {
    void loadSummary();
    claims.more.retry();
  };
  const isLoading = !claims.items.length && (claims.loading || !hasSummaryResponse);
  return (
    <ScreenLayout
      header={{ headerTitle: t('RewardsHistoryScreen:userProfile') }}
      missingData={isLoading && { skeleton: REWARDS_HISTORY_SCREEN }}
    >
      <FlashList
        data={claims.items}
        keyExtractor={({ redeemOfferId }, index) => `REWARD_ID_${redeemOfferId}_${index}`}
        renderItem={({ item }) => <RewardCard item={item} />}
        onEndReached={claims.more.load}
        onEndReachedThreshold={0.5}
        ListHeaderComponent={<RewardsDashboard summary={summary} setSummary={setSummary} />}
        ListEmptyComponent={
          <EmptyView text={t('RewardsHistoryScreen:emptyList')} error={claims.error} onRetry={retry} />
        }
        ListFooterComponent={claims.items.length ? <ListFooter {...claims.more} /> : undefined}
        refreshControl={<PullToRefresh refreshing={claims.refreshing} onRefresh={refresh} />}
        contentContainerStyle={{ paddingBottom: bottom }}
      />
    </ScreenLayout>
  );
}
