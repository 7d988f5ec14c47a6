import dayjs from 'dayjs';
import { useRef, useState } from 'react';
import type { FieldValues } from 'react-hook-form';
import { type FlatOrNestedInputProps, toTextInputProps } from '@/components/inputs/inputProps';
import { type HookFormFieldProps, useFormField } from '@/components/inputs/useFormField';
import { DatePickerModal } from './DatePickerModal';
import { dateFormats, formatDate } from './dates';
import { PickerField } from './PickerField';

type Props<Form extends FieldValues> = HookFormFieldProps<Form> & FlatOrNestedInputProps;

/** Date field of a form. Its value has the format "YYYY-MM-DD". */
export function FormDatePicker<Form extends FieldValues>({ control, name, rules, ...props }: Props<Form>) {
  const { value, error, onChange, onBlur, ref } = useFormField({ control, name, rules }, '');
  const savedDate = typeof value === 'string' ? value : '';
  const [open, setOpen] = useState(false);
  const [pickedDate, setPickedDate] = useState(new Date());
  // A ref, because Android calls `onDone` right after `onChange`, before the state has been updated.
  const latestDate = useRef(pickedDate);
  const handleDateChange = (date: Date) => {
    latestDate.current = date;
    setPickedDate(date);
  };
  const close = () => {
    setOpen(false);
    onBlur();
  };
  const openPicker = () => {
    handleDateChange(savedDate && dayjs(savedDate).isValid() ? dayjs(savedDate).toDate() : new Date());
    setOpen(true);
  };
  return (
    <>
      <PickerField {...toTextInputProps(props)} ref={ref} error={error} value={savedDate} onPress={openPicker} />
      <DatePickerModal
        dateValue={pickedDate}
        modalVisible={open}
        toggleModal={close}
        onChange={handleDateChange}
        onDone={() => {
          onChange(formatDate(latestDate.current, dateFormats.DATE_OF_BIRTH));
          close();
        }}
      />
    </>
  );
}
