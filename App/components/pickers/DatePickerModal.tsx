import DateTimePicker, { DateTimePickerAndroid } from '@react-native-community/datetimepicker';
import { useTheme } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';
import { __ANDROID__, isRTL } from '@/platform/flags';
import { type DatePickerProps, EARLIEST_SELECTABLE_DATE } from './datePicker';
import { PickerSheet } from './PickerSheet';

/** Date picker for dates from 1930 until today, as a bottom sheet on iOS and a dialog on Android. */
export const DatePickerModal = __ANDROID__ ? DateDialog : DateSheet;

function DateSheet({ dateValue = new Date(), modalVisible, toggleModal, onChange, onDone }: DatePickerProps) {
  const { colors } = useTheme();
  return (
    <PickerSheet visible={modalVisible} onCancel={toggleModal} onDone={onDone}>
      <DateTimePicker
        mode="date"
        display="spinner"
        value={dateValue}
        minimumDate={EARLIEST_SELECTABLE_DATE}
        maximumDate={new Date()}
        is24Hour
        locale={isRTL ? 'ar' : 'en'}
        themeVariant="light"
        textColor={colors.blackFontColor}
        onValueChange={(_event, date) => onChange(date)}
      />
    </PickerSheet>
  );
}

function DateDialog({ dateValue = new Date(), modalVisible, toggleModal, onChange, onDone }: DatePickerProps) {
  const open = useEffectEvent(() =>
    DateTimePickerAndroid.open({
      mode: 'date',
      display: 'spinner',
      value: dateValue,
      minimumDate: EARLIEST_SELECTABLE_DATE,
      maximumDate: new Date(),
      onDismiss: toggleModal,
      onValueChange: (_event, date) => {
        onChange(date);
        onDone();
      },
    }),
  );
  useEffect(() => {
    if (modalVisible) open();
  }, [modalVisible]);
  return null;
}
