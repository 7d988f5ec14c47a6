import { SORT_FILTERS_REWARDS } from '@rewards/config/RewardsConstants';
import { useEffect, useState } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { CheckablePressable } from '@/components/choice/CheckablePressable';
import { useAppSelector } from '@/components/hooks/storeHooks';
import { nativeDriverConfig, useAnimatedValue } from '@/components/hooks/useAnimatedValue';
import { VectorIcon } from '@/components/icons/VectorIcon';
import { DismissibleOverlay } from '@/components/overlay/DismissibleOverlay';
import { OverlayPortal } from '@/components/overlay/OverlayHost';
import { TextDefault } from '@/components/typography/TextDefault';
import type { BackEndId } from '@/config/BackEnds';
import { SORT_FILTERS, SORT_FILTERS_JOB, type SortOption } from '@/config/FilterConstants';
import { DEFAULT_SORT_NEXT, ZEL_NEXT_CATEGORIES } from '@/config/VehiclesConstants';
import { t } from '@/i18n/translate';
import { beginInteraction } from '@/platform/interactions';
import { AllowedDateSortSelector } from '@/store/auth/selectors';
import { Alignment } from '@/theme/alignment';
import { createStyleHook } from '@/theme/createStyleHook';
import { Metrics } from '@/theme/metrics';

/** Types of search results, which determine the available sort options. */
export const SortFilterType = { jobs: 0, jobsSeeker: 1, properties: 2, ads: 3, rewards: 4 } as const;
type ResultType = (typeof SortFilterType)[keyof typeof SortFilterType];

type Props = {
  visible: boolean;
  selectedSort: number;
  sortFilterType?: ResultType;
  zelNextCategory?: BackEndId;
  /**
   * Called with the selected option, or with the current one if the user closes the panel. The parent must then set
   * `visible` to `false`.
   */
  selectSort: (key: number) => void;
};

/**
 * Returns the sort options for a type of results. The last option sorts by creation date, which only administrators may
 * do.
 */
function getSortOptions(resultType: ResultType, canSortByDate: boolean, isCars: boolean): readonly SortOption[] {
  if (resultType === SortFilterType.rewards) return SORT_FILTERS_REWARDS;
  const isJobs = resultType === SortFilterType.jobs || resultType === SortFilterType.jobsSeeker;
  const options = isJobs ? SORT_FILTERS_JOB : SORT_FILTERS;
  const allowedOptions = canSortByDate ? options : options.slice(0, -1);
  if (isJobs) return allowedOptions;
  return isCars ? [DEFAULT_SORT_NEXT, ...allowedOptions] : allowedOptions;
}

const ANIMATION_DURATION_MS = 250;

/** Panel with sort options that slides down over the results. The screen needs an `OverlayHost` around the results. */
export function ResultSortView({ visible, selectSort, ...panelProps }: Props) {
  const progress = useAnimatedValue(0);
  // After `visible` has become false, the panel stays rendered until the closing animation ends.
  const [isRendered, setRendered] = useState(visible);
  if (visible && !isRendered) setRendered(true);
  useEffect(() => {
    if (!isRendered) return;
    const endInteraction = beginInteraction();
    const animation = Animated.timing(progress, {
      toValue: visible ? 1 : 0,
      duration: ANIMATION_DURATION_MS,
      ...nativeDriverConfig,
    });
    animation.start(({ finished }) => {
      endInteraction();
      if (finished && !visible) setRendered(false);
    });
    return () => animation.stop();
  }, [visible, isRendered, progress]);
  // Ignores taps during the closing animation: the parent toggles `visible` on each call of `selectSort`, so a second
  // tap would open the panel again.
  return (
    isRendered && (
      <OverlayPortal>
        <SortPanel {...panelProps} selectSort={(key) => visible && selectSort(key)} progress={progress} />
      </OverlayPortal>
    )
  );
}

function SortPanel(props: Omit<Props, 'visible'> & { progress: Animated.Value }) {
  const { selectedSort, sortFilterType = SortFilterType.ads, zelNextCategory, selectSort, progress } = props;
  const styles = useStyle();
  const canSortByDate = useAppSelector(AllowedDateSortSelector);
  const options = getSortOptions(sortFilterType, canSortByDate, zelNextCategory === ZEL_NEXT_CATEGORIES.Vehicles);
  const translateY = progress.interpolate({ inputRange: [0, 1], outputRange: [-HIDDEN_OFFSET, 0] });
  return (
    <DismissibleOverlay label={t('filters:sortBy')} onClose={() => selectSort(selectedSort)} style={styles.frame}>
      <Animated.View style={[StyleSheet.absoluteFill, styles.backdrop, { opacity: progress }]} />
      <Animated.View style={{ transform: [{ translateY }] }}>
        <View role="radiogroup" style={styles.panel}>
          {/* On Android, the overlay is read as well, and has the same name. */}
          <TextDefault link semiBold importantForAccessibility="no-hide-descendants" style={styles.title}>
            {t('filters:sortBy')}
          </TextDefault>
          {options.map(({ key, Name }) => {
            const isSelected = key === selectedSort;
            return (
              <CheckablePressable
                key={key}
                role="radio"
                checked={isSelected}
                onPress={() => selectSort(key)}
                style={styles.row}
              >
                <TextDefault link style={isSelected ? styles.selectedText : styles.other}>
                  {t(`filters:${Name}`)}
                </TextDefault>
                {isSelected && <VectorIcon name="check" size={Metrics.icons.tiny} />}
              </CheckablePressable>
            );
          })}
        </View>
      </Animated.View>
    </DismissibleOverlay>
  );
}

/** Distance by which the panel is moved up to hide it. It must be larger than the panel's height. */
const HIDDEN_OFFSET = 350;

const useStyle = createStyleHook(({ colors }) => {
  const row = { borderBottomWidth: Metrics.thinHorizontalLineHeight, borderColor: colors.horizontalLineLight };
  return {
    frame: { overflow: 'hidden' },
    backdrop: { pointerEvents: 'none', backgroundColor: colors.spinnerBackground },
    panel: { backgroundColor: colors.cardContainer },
    title: { ...row, ...Alignment.PHlarge, ...Alignment.PVmedium },
    row: {
      ...row,
      minHeight: 48,
      flexDirection: 'row',
      alignItems: 'center',
      justifyContent: 'space-between',
      ...Alignment.PHlarge,
      ...Alignment.PVsmall,
    },
    selectedText: { color: colors.primary },
    other: { color: colors.lightFontColor },
  };
});
