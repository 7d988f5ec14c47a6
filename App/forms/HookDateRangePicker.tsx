import { useState } from 'react';
import { Keyboard, ScrollView, View } from 'react-native';
import { LinkButton } from '@/components/buttons/LinkButton';
import { FormButtonView } from '@/components/forms/FormButtonView';
import { Dialog } from '@/components/overlay/Dialog';
import { dateFormats, formatDate, formatToday } from '@/components/pickers/dates';
import { MonthCalendar } from '@/components/pickers/MonthCalendar';
import { TextDefault } from '@/components/typography/TextDefault';
import { ICON_TYPES } from '@/config/CommonEnums';
import { t } from '@/i18n/translate';
import { fontScaling } from '@/platform/fontScaling';
import { Alignment } from '@/theme/alignment';
import { COLORS } from '@/theme/colors';
import { createStyleHook } from '@/theme/createStyleHook';
import { Metrics } from '@/theme/metrics';
import { useFieldProps, useFormSelector } from './FormModelContext';
import { type DateRange, type FormFieldSpec, getDateRange } from './formSpec';

const calendarIcon = { iconType: ICON_TYPES.Ionicons, iconName: 'calendar-outline', iconSize: Metrics.icons.small };

const formatDay = (day: string) => formatDate(day, dateFormats.MMM_DD_YYYY);
/** Non-breaking spaces keep each date on one line, unless the user's text size is too large for that. */
const formatRange = (days: DateRange) =>
  days.map((day) => (fontScaling.scale() > 1.2 ? formatDay(day) : formatDay(day).replaceAll(' ', '\u00a0'))).join('-');

/**
 * Lets the user pick the end date of a date range. The start date is fixed: today for a new range, otherwise the
 * current one.
 */
export function HookDateRangePicker({ field }: { field: FormFieldSpec }) {
  const styles = useStyle();
  const { value, change, ...row } = useFieldProps(field);
  const lastDay = useFormSelector(({ state }) => field.lastDay?.(state));
  const selectedRange = getDateRange(value);
  /** The range in the open dialog, which the form gets when the user confirms it. */
  const [pendingRange, setPendingRange] = useState<readonly [start: string, end?: string]>(['']);
  const [start, end] = pendingRange;
  const [visible, setVisible] = useState(false);

  const open = () => {
    Keyboard.dismiss();
    setPendingRange(selectedRange ?? [formatToday()]);
    setVisible(true);
  };
  const close = () => setVisible(false);
  const today = formatToday();
  const hasStarted = start < today;
  const firstSelectableDay = hasStarted ? today : start;
  const confirm = () => {
    if (end) change([start, end]);
    close();
  };
  const renderColumn = (heading: string, day?: string) => (
    <View style={styles.column}>
      <TextDefault small style={styles.heading}>
        {heading}
      </TextDefault>
      {day ? <TextDefault medium>{formatDay(day)}</TextDefault> : <View style={styles.emptyValue} />}
    </View>
  );
  return (
    <>
      <FormButtonView
        {...row}
        values={selectedRange && [formatRange(selectedRange)]}
        rightIcon={calendarIcon}
        onTapped={open}
      />
      <Dialog visible={visible} label={row.title} backdrop={COLORS.blackO6} onPressOutside={close} onBack={close}>
        <View style={styles.card}>
          <ScrollView bounces={false} style={styles.scroll}>
            <MonthCalendar
              start={start}
              end={end}
              firstSelectable={firstSelectableDay}
              lastSelectable={lastDay}
              onSelectDay={(day) => setPendingRange([start, day])}
            />
            <View style={styles.columns}>
              {renderColumn(t('offerForm:startDate'), start)}
              {renderColumn(t('offerForm:endDate'), end)}
            </View>
          </ScrollView>
          <View style={styles.buttons}>
            <LinkButton title={t('offerForm:close')} onPress={close} />
            <LinkButton title={t('offerForm:ok')} onPress={confirm} />
          </View>
        </View>
      </Dialog>
    </>
  );
}

const useStyle = createStyleHook(({ colors }) => ({
  card: {
    width: '90%',
    maxWidth: 380,
    maxHeight: '90%',
    borderRadius: 15,
    backgroundColor: colors.cardContainer,
    ...Alignment.Plarge,
  },
  scroll: { flexGrow: 0, flexShrink: 1 },
  columns: { flexDirection: 'row', gap: 20, ...Alignment.PVmedium },
  column: { flex: 1, gap: 4 },
  heading: { color: colors.lightFontColor },
  emptyValue: {
    height: 20,
    borderBottomWidth: Metrics.horizontalLineHeight,
    borderColor: colors.horizontalLineLight,
  },
  buttons: { flexDirection: 'row', justifyContent: 'flex-end', gap: 30 },
}));
