import { useToggleFavoriteAdMutation } from '@rewards/forStore';
import { useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import { useAppDispatch, useAppSelector } from '@/components/hooks/storeHooks';
import { useThrottledCallback } from '@/components/hooks/useThrottledCallback';
import { VectorIcon } from '@/components/icons/VectorIcon';
import { Pressable } from '@/components/Pressable';
import type { BackEndId } from '@/config/BackEnds';
import { CATEGORIES_IDS } from '@/config/CategoryConstants';
import { ICON_TYPES } from '@/config/CommonEnums';
import { t } from '@/i18n/translate';
import type { Id } from '@/services/records/schema';
import { runAfterSignIn, runIfSignedIn } from '@/services/runAfterSignIn';
import { LoggedInSelector } from '@/store/auth/selectors';
import { logFavouriteAdded } from '@/store/favourites/logFavouriteAdded';
import { FavoriteErrorSelector } from '@/store/favourites/selectors';
import { FavoriteActions } from '@/store/favourites/slice';
import { COLORS } from '@/theme/colors';
import { Metrics } from '@/theme/metrics';

const MIN_TAP_INTERVAL_MS = 500;

type Props = {
  adId: Id;
  isFavorite?: boolean;
  categoryId?: string;
  zelNextCategory?: BackEndId;
  /** Draws the large heart for the detail screen's gallery instead of the small one for cards. */
  fromSwiper?: boolean;
};

/**
 * Heart button that adds an ad or offer to the favourites, or removes it. The heart changes immediately, and changes
 * back if the request fails. The button needs a `key` with the ad's ID: otherwise, a recycled list cell could show the
 * state of its previous ad.
 */
export function FavoriteIcon(props: Props) {
  return props.categoryId === String(CATEGORIES_IDS.ZelloraRewards) ? (
    <OfferHeart {...props} />
  ) : (
    <AdHeart {...props} />
  );
}

function AdHeart({ adId, categoryId = '', zelNextCategory = '', ...heart }: Props) {
  const dispatch = useAppDispatch();
  const error = useAppSelector((state) => FavoriteErrorSelector(state, adId));
  const { fromSwiper = false } = heart;
  const toggle = (isFavorite: boolean) =>
    dispatch(
      FavoriteActions.updateFavoriteItemRequest({
        entity_id: adId,
        action: isFavorite ? '1' : '0',
        category: categoryId,
        zelNextCategory,
        fromSwiper,
      }),
    );
  return <Heart {...heart} failure={error} onToggle={(isFavorite) => runAfterSignIn(() => toggle(isFavorite))} />;
}

function OfferHeart({ adId, ...heart }: Props) {
  const [toggle, { isError }] = useToggleFavoriteAdMutation();
  const userId = useAppSelector((state) => state.auth.auth?.zelnext_user_id);
  // Visitors have to tap again after signing in. The request toggles the favourite, so sending it automatically could
  // remove an offer that the account had already saved.
  const onToggle = (isFavorite: boolean) =>
    runIfSignedIn(() => {
      toggle({ offerId: adId });
      if (isFavorite) logFavouriteAdded('rewards', adId, heart.fromSwiper, userId);
    });
  return <Heart {...heart} failure={isError} onToggle={onToggle} />;
}

type HeartProps = Pick<Props, 'isFavorite' | 'fromSwiper'> & {
  failure: unknown;
  onToggle: (isFavorite: boolean) => void;
};

function Heart({ isFavorite = false, fromSwiper = false, failure, onToggle }: HeartProps) {
  const isSignedIn = useAppSelector(LoggedInSelector);
  const [isMarked, setMarked] = useState(isFavorite);
  useEffect(() => setMarked(isFavorite), [isFavorite]);
  // Changes the heart back if the request failed.
  useEffect(() => {
    if (failure) setMarked(isFavorite);
  }, [isFavorite, failure]);
  const toggle = useThrottledCallback(() => {
    // Visitors have to sign in first, and may cancel that.
    if (isSignedIn) setMarked(!isMarked);
    onToggle(!isMarked);
  }, MIN_TAP_INTERVAL_MS);
  return (
    <Pressable
      role="checkbox"
      aria-checked={isMarked}
      aria-label={t('spoken:favourite')}
      onPress={toggle}
      hitSlop={HIT_SLOP}
      style={fromSwiper ? styles.large : styles.small}
    >
      {fromSwiper ? (
        <VectorIcon
          name={isMarked ? 'favorite_filled' : 'favorite'}
          size={isMarked ? 30 : 20}
          color={isMarked ? undefined : COLORS.white}
          style={!isMarked && styles.shade}
        />
      ) : (
        <VectorIcon
          iconType={ICON_TYPES.FontAwesome}
          name={isMarked ? 'heart' : 'heart-o'}
          size={Metrics.icons.tiny}
          color={isMarked ? undefined : COLORS.white}
        />
      )}
    </Pressable>
  );
}

const HIT_SLOP = 12;

const styles = StyleSheet.create({
  small: { minWidth: 24, minHeight: 24, alignItems: 'center', justifyContent: 'center' },
  large: { width: 30, height: 30, alignItems: 'center', justifyContent: 'center' },
  shade: { textShadowColor: COLORS.black, textShadowOffset: { width: 0, height: 1 }, textShadowRadius: 2 },
});
