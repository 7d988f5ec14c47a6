import { useNavigation, useTheme } from '@react-navigation/native';
import { memo } from 'react';
import { View } from 'react-native';
import { useAppDispatch, useAppSelector } from '@/components/hooks/storeHooks';
import { useSkeletonLoading } from '@/components/hooks/useSkeletonLoading';
import { useThrottledCallback } from '@/components/hooks/useThrottledCallback';
import { VectorIcon } from '@/components/icons/VectorIcon';
import { EmptyView } from '@/components/lists/EmptyView';
import { BROWSE_SCREEN } from '@/components/skeletons/SkeletonLayouts';
import { SkeletonPlaceholder } from '@/components/skeletons/SkeletonPlaceholder';
import { Touchable } from '@/components/Touchable';
import { TextDefault } from '@/components/typography/TextDefault';
import { ANALYTICS_EVENT } from '@/config/AnalyticsConstants';
import { CATEGORIES_IDS, CATEGORY_PIC, type CategoryPicture } from '@/config/CategoryConstants';
import { NAVIGATION_SCREENS } from '@/config/RouteConstants';
import { optionName } from '@/i18n/optionName';
import { t } from '@/i18n/translate';
import { commaSeparatedString } from '@/services/sharedHelpers';
import { CategorySelector } from '@/store/categories/selectors';
import { CategoryActions } from '@/store/categories/slice';
import { Alignment } from '@/theme/alignment';
import { COLORS } from '@/theme/colors';
import { createStyleHook } from '@/theme/createStyleHook';
import { Metrics } from '@/theme/metrics';
import { firebaseAnalyticsEvent } from '@/utils/analytics';
import { lookUpByKey } from '@/utils/ValueHelpers';

export const CategoryListBox = memo(function CategoryListBox() {
  const dispatch = useAppDispatch();
  const navigation = useNavigation();
  const styles = useStyle();
  const isJustOpened = useSkeletonLoading();
  const { categoryField, fetching, error } = useAppSelector((state) => CategorySelector(state));
  const open = useThrottledCallback((categoryId: number, categoryName: string) => {
    navigation.navigate(NAVIGATION_SCREENS.subCategoryScreen, { categoryId, categoryName });
    firebaseAnalyticsEvent(ANALYTICS_EVENT.BROWSE_CATEGORY, {
      categoryId: String(categoryId),
      categoryName: categoryName || '-',
    });
  }, 500);

  if (!categoryField.length) {
    if (fetching || (isJustOpened && !error)) return <SkeletonPlaceholder>{BROWSE_SCREEN}</SkeletonPlaceholder>;
    return <EmptyView error={error} onRetry={() => dispatch(CategoryActions.getCategories())} />;
  }
  const tiles = categoryField.flatMap((category) => {
    const picture = lookUpByKey(CATEGORY_PIC, category.id);
    return picture ? [{ picture, id: category.id, name: optionName(category), count: category.count }] : [];
  });
  return (
    <View style={styles.grid}>
      {tiles.map(({ id, name, ...tile }) => (
        <Tile key={id} id={id} name={name} {...tile} onPress={() => open(id, name)} />
      ))}
      {/* With an odd number of tiles, an empty one keeps the last tile in the first column. */}
      {tiles.length % 2 === 1 && <View style={styles.container} />}
    </View>
  );
});

type TileProps = { id: number; name: string; count?: number; picture: CategoryPicture; onPress: () => void };

function Tile({ id, name, count, picture, onPress }: TileProps) {
  const styles = useStyle();
  const { dark } = useTheme();
  const isRewards = id === CATEGORIES_IDS.ZelloraRewards;
  // The dark blue has too little contrast on a dark background.
  const color = dark && picture.color === COLORS.primaryBlue ? COLORS.summerSky : picture.color;
  const formattedCount = commaSeparatedString(String(count || 0));
  return (
    <Touchable onPress={onPress} style={[styles.container, styles.tile, !dark && { backgroundColor: picture.bgColor }]}>
      {isRewards && (
        <View style={styles.flag}>
          <TextDefault small bold textColor={styles.flagText}>
            {t('common:new')}
          </TextDefault>
          <VectorIcon name="sparkles" size={Metrics.icons.tiny} color={styles.flagText.color} />
        </View>
      )}
      <VectorIcon name={picture.icon} size={Metrics.icons.xl} color={color} />
      {/* Limited font scale, because long words must fit into the tile. */}
      <TextDefault small bold center upperCase numberOfLines={3} maxFontSizeMultiplier={1.3}>
        {name}
      </TextDefault>
      <TextDefault small center style={styles.count}>
        {isRewards ? t('common:offers', { noOfOffers: formattedCount }) : t('common:ads', { noOfAds: formattedCount })}
      </TextDefault>
    </Touchable>
  );
}

const useStyle = createStyleHook(({ colors }) => ({
  grid: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center' },
  // Two tiles with their margins are slightly narrower than the screen. Otherwise rounding to whole pixels could wrap
  // the second tile.
  container: { width: 165, maxWidth: '42%', margin: '3.9%' },
  tile: {
    minHeight: 165,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    borderRadius: 10,
    overflow: 'hidden',
    backgroundColor: colors.cardBackground,
    ...Alignment.PHsmall,
    ...Alignment.PVlarge,
  },
  // Not in the icon's colour, which has too little contrast for small text.
  count: { color: colors.lightFontColor },
  flag: {
    position: 'absolute',
    top: 10,
    start: 0,
    flexDirection: 'row',
    alignItems: 'center',
    borderTopEndRadius: 4,
    borderBottomEndRadius: 4,
    paddingVertical: 2,
    backgroundColor: colors.primary,
    ...Alignment.PHxSmall,
  },
  flagText: { color: colors.background },
}));
