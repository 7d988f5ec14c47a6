import { SORT_FILTERS_REWARDS } from '@rewards/config/RewardsConstants';
import { useEffect, useState } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { Choice } from '@/components/choice/Choice';
import { useAppSelector } from '@/components/hooks/storeHooks';
import { offThread, useAnimatedValue } from '@/components/hooks/useAnimatedValue';
import { VectorIcon } from '@/components/icons/VectorIcon';
import { ModalArea } from '@/components/overlay/ModalArea';
import { TextDefault } from '@/components/typography/TextDefault';
import type { BackEnd } from '@/config/BackEnds';
import { SORT_FILTERS, SORT_FILTERS_JOB, type SortOption } from '@/config/FilterConstants';
import { DEFAULT_SORT_NEXT, ZEL_NEXT_CATEGORIES } from '@/config/VehiclesConstants';
import { t } from '@/i18n/translate';
import { beginInteraction } from '@/platform/interactions';
import { AllowedDateSortSelector } from '@/store/auth/selectors';
import { Alignment } from '@/theme/alignment';
import { Metrics } from '@/theme/metrics';
import { themedStyles } from '@/theme/themedStyles';

/** The kinds of results, by how they can be sorted. */
export const SortFilterType = { jobs: 0, jobsSeeker: 1, properties: 2, ads: 3, rewards: 4 } as const;
type SortKind = (typeof SortFilterType)[keyof typeof SortFilterType];

type Props = {
  visible: boolean;
  /** The key of the choice in force. */
  selectedSort: number;
  sortFilterType?: SortKind;
  zelNextCategory?: BackEnd;
  /** Gets the choice in force again when the user leaves it at that; closing is up to whoever opened the choices. */
  selectSort: (key: number) => void;
};

/** Administrators alone sort by the date of creation, the last choice. */
function choicesOf(kind: SortKind, byDate: boolean, isCars: boolean): readonly SortOption[] {
  if (kind === SortFilterType.rewards) return SORT_FILTERS_REWARDS;
  const isJobs = kind === SortFilterType.jobs || kind === SortFilterType.jobsSeeker;
  const choices = isJobs ? SORT_FILTERS_JOB : SORT_FILTERS;
  const allowed = byDate ? choices : choices.slice(0, -1);
  return isCars && !isJobs ? [DEFAULT_SORT_NEXT, ...allowed] : allowed;
}

const DURATION = 250;

/** The ways to sort, which slide down over the results. */
export function ResultSortView({ visible, selectSort, ...choices }: Props) {
  const shown = useAnimatedValue(0);
  const [open, setOpen] = useState(visible);
  if (visible && !open) setOpen(true);
  useEffect(() => {
    if (!open) return;
    const done = beginInteraction();
    const move = Animated.timing(shown, { toValue: visible ? 1 : 0, duration: DURATION, ...offThread });
    move.start(({ finished }) => {
      done();
      if (finished && !visible) setOpen(false);
    });
    return () => move.stop();
  }, [visible, open, shown]);
  // A quick second tap, while the choices slide away, must not open them again.
  return open && <Choices {...choices} selectSort={(key) => visible && selectSort(key)} shown={shown} />;
}

function Choices(props: Omit<Props, 'visible'> & { shown: Animated.Value }) {
  const { selectedSort, sortFilterType = SortFilterType.ads, zelNextCategory, selectSort, shown } = props;
  const styles = useStyle();
  const byDate = useAppSelector(AllowedDateSortSelector);
  const choices = choicesOf(sortFilterType, byDate, zelNextCategory === ZEL_NEXT_CATEGORIES.Vehicles);
  const translateY = shown.interpolate({ inputRange: [0, 1], outputRange: [-HIDDEN, 0] });
  return (
    <ModalArea label={t('filters:sortBy')} onClose={() => selectSort(selectedSort)} style={styles.frame}>
      <Animated.View style={[StyleSheet.absoluteFill, styles.backdrop, { opacity: shown }]} />
      <Animated.View style={{ transform: [{ translateY }] }}>
        <View role="radiogroup" style={styles.panel}>
          <TextDefault link semiBold style={styles.title}>
            {t('filters:sortBy')}
          </TextDefault>
          {choices.map(({ key, Name }) => {
            const isChosen = key === selectedSort;
            return (
              <Choice key={key} role="radio" checked={isChosen} onPress={() => selectSort(key)} style={styles.row}>
                <TextDefault link style={isChosen ? styles.chosen : styles.other}>
                  {t(`filters:${Name}`)}
                </TextDefault>
                {isChosen && <VectorIcon name="check" size={Metrics.icons.tiny} />}
              </Choice>
            );
          })}
        </View>
      </Animated.View>
    </ModalArea>
  );
}

/** Higher than the panel, to slide it out of sight. */
const HIDDEN = 350;

const useStyle = themedStyles(({ colors }) => {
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
    chosen: { color: colors.primary },
    other: { color: colors.lightFontColor },
  };
});
