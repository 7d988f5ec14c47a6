import type { Picker } from '@react-native-picker/picker';
import { useRef, useState } from 'react';
import { View } from 'react-native';
import { __iOS__ } from '@/platform/flags';
import { GenderRows } from './GenderRows';
import { type GenderPickerProps, useGender } from './gender';
import { PickerField } from './PickerField';
import { PickerSheet } from './PickerSheet';

/** The gender as a field of a form: its value is the label that the user sees. */
export const GenderPicker = __iOS__ ? GenderWheel : GenderDialog;

function GenderWheel(props: GenderPickerProps) {
  const { gender, choose, field } = useGender(props);
  const [open, setOpen] = useState(false);
  const [turned, setTurned] = useState<string>();
  const close = () => setOpen(false);
  return (
    <>
      <PickerField {...field} onPress={() => setOpen(true)} />
      <PickerSheet
        visible={open}
        label={field.label}
        onCancel={close}
        onDone={() => {
          choose(turned ?? gender);
          close();
        }}
      >
        <GenderRows selectedValue={turned ?? gender} pickerOnChange={setTurned} />
      </PickerSheet>
    </>
  );
}

function GenderDialog(props: GenderPickerProps) {
  const { gender, choose, field } = useGender(props);
  const picker = useRef<Picker<string>>(null);
  return (
    <View>
      <GenderRows pickerRef={picker} selectedValue={gender} pickerOnChange={choose} isDisplayOff />
      <PickerField {...field} onPress={() => picker.current?.focus()} />
    </View>
  );
}
