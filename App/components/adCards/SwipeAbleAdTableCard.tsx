import { useToggleFavoriteAdMutation } from '@rewards/forStore';
import { useState } from 'react';
import { View } from 'react-native';
import Swipeable from 'react-native-gesture-handler/ReanimatedSwipeable';
import { useAppDispatch } from '@/components/hooks/storeHooks';
import { useThrottledCallback } from '@/components/hooks/useThrottledCallback';
import { Touchable } from '@/components/Touchable';
import { TextDefault } from '@/components/typography/TextDefault';
import { t } from '@/i18n/translate';
import { isRTL } from '@/platform/flags';
import { hideFromScreenReader } from '@/platform/screenReader';
import { runIfSignedIn } from '@/services/runAfterSignIn';
import { FavoriteActions } from '@/store/favourites/slice';
import { Alignment } from '@/theme/alignment';
import { createStyleHook } from '@/theme/createStyleHook';
import type { AdCardProps } from './AdCard';
import { AdTableCard } from './AdTableCard';
import { getAdCategoryId, isRewardsOffer } from './detailParams';

/**
 * Cache key of the mutation that removes an offer from the favourites. With the same key, the favourites list can show
 * a loading state while the mutation is running.
 */
export const REMOVE_FAVORITE_CACHE_KEY = 'FAVORITE_DELETE';

const MIN_TAP_INTERVAL_MS = 500;

/**
 * Card of a favourite ad. Swiping the card aside reveals a delete button. Only works inside a `GestureHandlerRootView`.
 */
export const SwipeAbleAdTableCard = (card: AdCardProps) => (
  // Lists recycle their cells. Without this key, the next ad in a cell could appear swiped aside.
  <SwipeableRow key={`${card.zelNextCategory} ${card.id}`} {...card} />
);

function SwipeableRow(card: AdCardProps) {
  const dispatch = useAppDispatch();
  const styles = useStyle();
  const [toggleOffer] = useToggleFavoriteAdMutation({ fixedCacheKey: REMOVE_FAVORITE_CACHE_KEY });
  const [isAside, setAside] = useState(false);
  const remove = useThrottledCallback(() => {
    const { id = '', zelNextCategory = '' } = card;
    // The offer is a favourite, so toggling removes it.
    if (isRewardsOffer(card)) return toggleOffer({ offerId: id });
    const category = String(getAdCategoryId(card) ?? '');
    dispatch(FavoriteActions.deleteFavoriteRequest({ item_id: id, category, zelNextCategory }));
  }, MIN_TAP_INTERVAL_MS);
  const renderDeleteButton = () => (
    // Screen readers would also find the button behind the card. Their users have the card's favourite button.
    <View collapsable={false} {...hideFromScreenReader(!isAside)} style={styles.panel}>
      <Touchable pressedOpacity={0.5} onPress={() => runIfSignedIn(remove)} style={styles.button}>
        <TextDefault medium textColor={styles.text}>
          {t('common:delete')}
        </TextDefault>
      </Touchable>
    </View>
  );
  return (
    <Swipeable
      friction={2}
      leftThreshold={40}
      rightThreshold={40}
      overshootLeft={false}
      overshootRight={false}
      // `Swipeable` doesn't swap left and right in right-to-left layouts.
      {...(isRTL ? { renderLeftActions: renderDeleteButton } : { renderRightActions: renderDeleteButton })}
      onSwipeableOpenStartDrag={() => setAside(true)}
      onSwipeableClose={() => setAside(false)}
      containerStyle={styles.row}
    >
      {/* The pictures can't be swiped here: they would capture the gesture that reveals the delete button. */}
      <AdTableCard {...card} swipeAble={false} isSwipedAside={isAside} />
    </Swipeable>
  );
}

const useStyle = createStyleHook(({ colors }) => ({
  row: { marginHorizontal: -5, marginBottom: -10, padding: 5 },
  panel: { width: 120, paddingVertical: 5, paddingHorizontal: 5 },
  button: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 8,
    overflow: 'hidden',
    backgroundColor: colors.primary,
    ...Alignment.PHsmall,
  },
  text: { color: colors.white },
}));
