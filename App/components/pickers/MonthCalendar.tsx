import { useTheme } from '@react-navigation/native';
import dayjs from 'dayjs';
import { useState } from 'react';
import { View } from 'react-native';
import { mirroredInRTL } from '@/components/icons/mirroredInRTL';
import { VectorIcon } from '@/components/icons/VectorIcon';
import { Pressable } from '@/components/Pressable';
import { Touchable } from '@/components/Touchable';
import { TextDefault } from '@/components/typography/TextDefault';
import { ICON_TYPES } from '@/config/CommonEnums';
import { t } from '@/i18n/translate';
import { Alignment } from '@/theme/alignment';
import { createStyleHook } from '@/theme/createStyleHook';
import { Metrics } from '@/theme/metrics';
import { scaleByFontScale } from '@/theme/scaleByFontScale';
import { dateFormats, formatDate } from './dates';

const { DATE_OF_BIRTH: DAY, MMM_DD_YYYY } = dateFormats;

/**
 * Returns the weeks of a month, each from Sunday to Saturday, as dates such as "2026-03-31". Days of other months are
 * empty strings.
 */
function getWeeks(month: string): string[][] {
  const firstOfMonth = dayjs(month).startOf('month');
  const daysBefore = firstOfMonth.day();
  const weekCount = Math.ceil((daysBefore + firstOfMonth.daysInMonth()) / 7);
  return Array.from({ length: weekCount }, (_, week) =>
    Array.from({ length: 7 }, (_, weekday) => {
      const day = firstOfMonth.add(week * 7 + weekday - daysBefore, 'day');
      return day.isSame(firstOfMonth, 'month') ? formatDate(day.toDate(), DAY) : '';
    }),
  );
}

/** Any dates from Sunday to Saturday, to get the names of the weekdays from. */
const FULL_WEEK = ['01', '02', '03', '04', '05', '06', '07'].map((day) => `2026-02-${day}`);

type Props = {
  /** First and last day of the selected range. */
  start: string;
  end?: string;
  /** First and last selectable day. Without `lastSelectable`, all later days can be selected. */
  firstSelectable: string;
  lastSelectable?: string;
  onSelectDay: (day: string) => void;
};

/** Shows one month and a selected range. All dates are strings such as "2026-03-31". */
export function MonthCalendar({ start, end = start, firstSelectable, lastSelectable, onSelectDay }: Props) {
  const styles = useStyle();
  const [month, setMonth] = useState(firstSelectable);
  const changeMonth = (months: number) => setMonth(formatDate(dayjs(month).add(months, 'month').toDate(), DAY));
  const weeks = getWeeks(month);
  const isLastMonth = lastSelectable !== undefined && month.slice(0, 7) >= lastSelectable.slice(0, 7);
  return (
    <View>
      <View style={styles.top}>
        <MonthButton
          icon="chevron-back"
          label={t('spoken:previousMonth')}
          disabled={month.slice(0, 7) <= firstSelectable.slice(0, 7)}
          onPress={() => changeMonth(-1)}
        />
        <TextDefault medium center role="heading" aria-live="polite" style={styles.month}>
          {formatDate(month, 'MMMM YYYY')}
        </TextDefault>
        <MonthButton
          icon="chevron-forward"
          label={t('spoken:nextMonth')}
          disabled={isLastMonth}
          onPress={() => changeMonth(1)}
        />
      </View>
      <View aria-hidden style={styles.week}>
        {FULL_WEEK.map((weekday) => (
          <TextDefault key={weekday} small center maxFontSizeMultiplier={MAX_FONT_SCALE} style={styles.weekday}>
            {formatDate(weekday, 'dd')}
          </TextDefault>
        ))}
      </View>
      {weeks.map((week) => (
        <View key={week.join()} style={styles.week}>
          {week.map((day, weekday) => {
            const isMarked = day !== '' && day >= start && day <= end;
            const isDisabled = day < firstSelectable || (lastSelectable !== undefined && day > lastSelectable);
            return (
              <Pressable
                // biome-ignore lint/suspicious/noArrayIndexKey: the index is the day of the week.
                key={weekday}
                role="button"
                aria-label={formatDate(day, MMM_DD_YYYY)}
                aria-selected={isMarked}
                aria-hidden={!day}
                disabled={isDisabled}
                onPress={() => onSelectDay(day)}
                style={[
                  styles.day,
                  isMarked && styles.selected,
                  day === start && styles.start,
                  day === end && styles.end,
                ]}
              >
                <TextDefault
                  center
                  maxFontSizeMultiplier={MAX_FONT_SCALE}
                  style={isMarked ? styles.selectedText : isDisabled && styles.disabledText}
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

type MonthButtonProps = { icon: string; label: string; disabled: boolean; onPress: () => void };

function MonthButton({ icon, label, disabled, onPress }: MonthButtonProps) {
  const { colors } = useTheme();
  return (
    <Touchable aria-label={label} disabled={disabled} hitSlop={12} onPress={onPress}>
      <VectorIcon
        iconType={ICON_TYPES.Ionicons}
        name={icon}
        size={Metrics.icons.xSmall}
        color={disabled ? colors.textDisabled : colors.primary}
        style={mirroredInRTL}
      />
    </Touchable>
  );
}

const RANGE_END_RADIUS = 18;
/** Limits the text size, so that the seven columns fit on the screen. */
const MAX_FONT_SCALE = 1.6;

const useStyle = createStyleHook(({ colors }) => ({
  top: { flexDirection: 'row', alignItems: 'center', ...Alignment.PBmedium },
  month: { flex: 1 },
  week: { flexDirection: 'row', marginBottom: 4 },
  weekday: { flex: 1, color: colors.lightFontColor },
  day: { flex: 1, minHeight: Math.min(scaleByFontScale(36), 36 * MAX_FONT_SCALE), justifyContent: 'center' },
  selected: { backgroundColor: colors.primary },
  start: { borderTopStartRadius: RANGE_END_RADIUS, borderBottomStartRadius: RANGE_END_RADIUS },
  end: { borderTopEndRadius: RANGE_END_RADIUS, borderBottomEndRadius: RANGE_END_RADIUS },
  selectedText: { color: colors.white },
  disabledText: { color: colors.textDisabled },
}));
