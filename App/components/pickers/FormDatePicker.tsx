import dayjs from 'dayjs';
import { useRef, useState } from 'react';
import type { FieldValues } from 'react-hook-form';
import { type InputFieldProps, settingsOf } from '@/components/inputs/inputSettings';
import { type HookFormFieldProps, useFormField } from '@/components/inputs/useFormField';
import { DatePickerModal } from './DatePickerModal';
import { dateFormats, formatDate } from './dates';
import { PickerField } from './PickerField';

type Props<Form extends FieldValues> = HookFormFieldProps<Form> & InputFieldProps;

/** A day of a form, kept as "YYYY-MM-DD". */
export function FormDatePicker<Form extends FieldValues>({ control, name, rules, ...props }: Props<Form>) {
  const { value, error, onChange, onBlur, ref } = useFormField({ control, name, rules }, '');
  const kept = typeof value === 'string' ? value : '';
  const [open, setOpen] = useState(false);
  const [turned, setTurned] = useState(new Date());
  // Android reports the new date and "OK" at once, before the state has changed.
  const newest = useRef(turned);
  const turn = (date: Date) => {
    newest.current = date;
    setTurned(date);
  };
  const close = () => {
    setOpen(false);
    onBlur();
  };
  const show = () => {
    turn(kept && dayjs(kept).isValid() ? dayjs(kept).toDate() : new Date());
    setOpen(true);
  };
  return (
    <>
      <PickerField {...settingsOf(props)} ref={ref} error={error} value={kept} onPress={show} />
      <DatePickerModal
        dateValue={turned}
        modalVisible={open}
        toggleModal={close}
        onChange={turn}
        onDone={() => {
          onChange(formatDate(newest.current, dateFormats.DATE_OF_BIRTH));
          close();
        }}
      />
    </>
  );
}
