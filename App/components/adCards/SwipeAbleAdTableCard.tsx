import { useToggleFavoriteAdMutation } from '@rewards/forStore';
import { useState } from 'react';
import { View } from 'react-native';
import Swipeable from 'react-native-gesture-handler/ReanimatedSwipeable';
import { useAppDispatch } from '@/components/hooks/storeHooks';
import { useDebounce } from '@/components/hooks/useDebounce';
import { Touch } from '@/components/Touch';
import { TextDefault } from '@/components/typography/TextDefault';
import { t } from '@/i18n/translate';
import { isRTL } from '@/platform/flags';
import { ifSignedIn } from '@/services/whenSignedIn';
import { FavoriteActions } from '@/store/favourites/slice';
import { Alignment } from '@/theme/alignment';
import { themedStyles } from '@/theme/themedStyles';
import type { AdCardProps } from './AdCard';
import { AdTableCard } from './AdTableCard';
import { detailCategory, isOffer } from './detailParams';

/** The list of saved offers follows a removal by this name. */
export const FAVORITE_DELETE = 'FAVORITE_DELETE';

/** A favourite that slides aside to uncover a button, which takes it out of its list. The list needs a gesture root. */
export const SwipeAbleAdTableCard = (card: AdCardProps) => (
  // A list reuses its cells: the key closes the row when it shows another ad.
  <Row key={`${card.zelNextCategory} ${card.id}`} {...card} />
);

function Row(card: AdCardProps) {
  const dispatch = useAppDispatch();
  const styles = useStyle();
  const [toggleOffer] = useToggleFavoriteAdMutation({ fixedCacheKey: FAVORITE_DELETE });
  const [isAside, setAside] = useState(false);
  const remove = useDebounce(() => {
    const { id = '', zelNextCategory = '' } = card;
    if (isOffer(card)) return toggleOffer({ offerId: id });
    const category = String(detailCategory(card) ?? '');
    dispatch(FavoriteActions.deleteFavoriteRequest({ item_id: id, category, zelNextCategory }));
  }, 500);
  const panel = () => (
    <View style={styles.panel}>
      <Touch dimmed={0.5} onPress={() => ifSignedIn(remove)} style={styles.button}>
        <TextDefault medium textColor={styles.text}>
          {t('common:delete')}
        </TextDefault>
      </Touch>
    </View>
  );
  return (
    <Swipeable
      friction={2}
      leftThreshold={40}
      rightThreshold={40}
      overshootLeft={false}
      overshootRight={false}
      // The library names its sides left and right, so Arabic needs the other one.
      {...(isRTL ? { renderLeftActions: panel } : { renderRightActions: panel })}
      onSwipeableOpenStartDrag={() => setAside(true)}
      onSwipeableClose={() => setAside(false)}
      containerStyle={styles.row}
    >
      {/* Pictures that can be swiped would take the swipe of the row. */}
      <AdTableCard {...card} swipeAble={false} isAside={isAside} />
    </Swipeable>
  );
}

const useStyle = themedStyles(({ colors }) => ({
  // Room for the shadow of the card, and above the first one.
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
