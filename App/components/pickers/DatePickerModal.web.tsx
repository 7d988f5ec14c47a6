import { useTheme } from '@react-navigation/native';
import dayjs from 'dayjs';
import { type DatePickerProps, EARLIEST_SELECTABLE_DATE } from './datePicker';
import { dateFormats, formatDate } from './dates';
import { PickerSheet } from './PickerSheet';

const formatDay = (date: Date) => formatDate(date, dateFormats.DATE_OF_BIRTH);

/** Shows the browser's date input in the same bottom sheet as on iOS. */
export function DatePickerModal({
  dateValue = new Date(),
  modalVisible,
  toggleModal,
  onChange,
  onDone,
}: DatePickerProps) {
  const { colors, dark } = useTheme();
  return (
    <PickerSheet visible={modalVisible} onCancel={toggleModal} onDone={onDone}>
      <input
        type="date"
        defaultValue={formatDay(dateValue)}
        min={formatDay(EARLIEST_SELECTABLE_DATE)}
        max={formatDay(new Date())}
        onChange={({ target }) => target.validity.valid && target.value && onChange(dayjs(target.value).toDate())}
        style={{
          margin: 20,
          padding: 12,
          border: `1px solid ${colors.horizontalLine}`,
          borderRadius: 8,
          font: 'inherit',
          fontSize: 18,
          color: colors.mainFontColor,
          background: colors.background,
          colorScheme: dark ? 'dark' : 'light',
        }}
      />
    </PickerSheet>
  );
}
