import { useTheme } from '@react-navigation/native';
import dayjs from 'dayjs';
import { useState } from 'react';
import { Pressable, View } from 'react-native';
import { mirrored } from '@/components/icons/mirrored';
import { VectorIcon } from '@/components/icons/VectorIcon';
import { Touch } from '@/components/Touch';
import { TextDefault } from '@/components/typography/TextDefault';
import { ICON_TYPES } from '@/config/CommonEnums';
import { t } from '@/i18n/translate';
import { Alignment } from '@/theme/alignment';
import { forText } from '@/theme/forText';
import { Metrics } from '@/theme/metrics';
import { themedStyles } from '@/theme/themedStyles';
import { dateFormats, formatDate } from './dates';

const { DATE_OF_BIRTH: DAY, MMM_DD_YYYY } = dateFormats;

/** The days of a month in weeks from Sunday, as "YYYY-MM-DD"; days of other months are empty. */
function weeksOf(month: string): string[][] {
  const first = dayjs(month).startOf('month');
  const count = Math.ceil((first.day() + first.daysInMonth()) / 7);
  return Array.from({ length: count }, (_, week) =>
    Array.from({ length: 7 }, (_, weekday) => {
      const day = first.add(week * 7 + weekday - first.day(), 'day');
      return day.isSame(first, 'month') ? formatDate(day.toDate(), DAY) : '';
    }),
  );
}

type Props = {
  /** The marked days. */
  start: string;
  end?: string;
  /** What may be chosen; without a last day, any day from the first one. */
  first: string;
  last?: string;
  onChoose: (day: string) => void;
};

/** One month at a time, with a period marked. All days are texts like "2026-03-31". */
export function MonthCalendar({ start, end = start, first, last, onChoose }: Props) {
  const styles = useStyle();
  const [month, setMonth] = useState(first);
  const turn = (months: number) => setMonth(formatDate(dayjs(month).add(months, 'month').toDate(), DAY));
  const weeks = weeksOf(month);
  const isLastMonth = last !== undefined && month.slice(0, 7) >= last.slice(0, 7);
  return (
    <View>
      <View style={styles.top}>
        <Turn
          icon="chevron-back"
          label={t('spoken:previousMonth')}
          off={month.slice(0, 7) <= first.slice(0, 7)}
          onPress={() => turn(-1)}
        />
        <TextDefault medium center role="heading" aria-live="polite" style={styles.month}>
          {formatDate(month, 'MMMM YYYY')}
        </TextDefault>
        <Turn icon="chevron-forward" label={t('spoken:nextMonth')} off={isLastMonth} onPress={() => turn(1)} />
      </View>
      <View aria-hidden style={styles.week}>
        {weeksOf('2026-02-01')[0]?.map((weekday) => (
          <TextDefault key={weekday} small center maxFontSizeMultiplier={LARGEST} style={styles.weekday}>
            {formatDate(weekday, 'dd')}
          </TextDefault>
        ))}
      </View>
      {weeks.map((week) => (
        <View key={week.join()} style={styles.week}>
          {week.map((day, weekday) => {
            const isMarked = day !== '' && day >= start && day <= end;
            const isOff = day < first || (last !== undefined && day > last);
            return (
              <Pressable
                // biome-ignore lint/suspicious/noArrayIndexKey: a week has its seven places.
                key={weekday}
                role="button"
                aria-label={formatDate(day, MMM_DD_YYYY)}
                aria-selected={isMarked}
                aria-hidden={!day}
                disabled={isOff}
                onPress={() => onChoose(day)}
                style={[
                  styles.day,
                  isMarked && styles.marked,
                  day === start && styles.start,
                  day === end && styles.end,
                ]}
              >
                <TextDefault
                  center
                  maxFontSizeMultiplier={LARGEST}
                  style={isMarked ? styles.markedText : isOff && styles.off}
                >
                  {day && String(Number(day.slice(-2)))}
                </TextDefault>
              </Pressable>
            );
          })}
        </View>
      ))}
    </View>
  );
}

type TurnProps = { icon: string; label: string; off: boolean; onPress: () => void };

function Turn({ icon, label, off, onPress }: TurnProps) {
  const { colors } = useTheme();
  return (
    <Touch aria-label={label} disabled={off} hitSlop={12} onPress={onPress}>
      <VectorIcon
        iconType={ICON_TYPES.Ionicons}
        name={icon}
        size={Metrics.icons.xSmall}
        color={off ? colors.textDisabled : colors.primary}
        style={mirrored}
      />
    </Touch>
  );
}

const ROUND = 18;
/** Seven days of two digits stand beside each other. */
const LARGEST = 1.6;

const useStyle = themedStyles(({ colors }) => ({
  top: { flexDirection: 'row', alignItems: 'center', ...Alignment.PBmedium },
  month: { flex: 1 },
  week: { flexDirection: 'row', marginBottom: 4 },
  weekday: { flex: 1, color: colors.lightFontColor },
  day: { flex: 1, minHeight: Math.min(forText(36), 36 * LARGEST), justifyContent: 'center' },
  marked: { backgroundColor: colors.primary },
  start: { borderTopStartRadius: ROUND, borderBottomStartRadius: ROUND },
  end: { borderTopEndRadius: ROUND, borderBottomEndRadius: ROUND },
  markedText: { color: colors.white },
  off: { color: colors.textDisabled },
}));
