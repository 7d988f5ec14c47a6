import type { Picker } from '@react-native-picker/picker';
import { useRef, useState } from 'react';
import { View } from 'react-native';
import { __iOS__ } from '@/platform/flags';
import { GenderRows } from './GenderRows';
import { PickerField } from './PickerField';
import { PickerSheet } from './PickerSheet';
import { type GenderPickerProps, useGenderField } from './useGenderField';

/** Form field for the gender. Its value is the translated label, not an ID. */
export const GenderPicker = __iOS__ ? GenderWheel : GenderDialog;

function GenderWheel(props: GenderPickerProps) {
  const { gender, selectGender, field } = useGenderField(props);
  const [open, setOpen] = useState(false);
  const [pickedGender, setPickedGender] = useState<string>();
  const close = () => setOpen(false);
  return (
    <>
      <PickerField {...field} onPress={() => setOpen(true)} />
      <PickerSheet
        visible={open}
        label={field.label}
        onCancel={close}
        onDone={() => {
          selectGender(pickedGender ?? gender);
          close();
        }}
      >
        <GenderRows label={field.label} selectedValue={pickedGender ?? gender} pickerOnChange={setPickedGender} />
      </PickerSheet>
    </>
  );
}

function GenderDialog(props: GenderPickerProps) {
  const { gender, selectGender, field } = useGenderField(props);
  const picker = useRef<Picker<string>>(null);
  return (
    <View>
      <GenderRows pickerRef={picker} selectedValue={gender} pickerOnChange={selectGender} isDisplayOff />
      <PickerField {...field} onPress={() => picker.current?.focus()} />
    </View>
  );
}
