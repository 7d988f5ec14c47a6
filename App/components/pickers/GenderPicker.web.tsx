import { View } from 'react-native';
import { PaperInput } from '@/components/inputs/PaperInput';
import { GenderRows } from './GenderRows';
import { type GenderPickerProps, useGenderField } from './useGenderField';

/** An invisible `<select>` of the browser covers the field, and handles its clicks and keys. */
export function GenderPicker(props: GenderPickerProps) {
  const { gender, selectGender, field } = useGenderField(props);
  return (
    <View>
      <View aria-hidden>
        <PaperInput editable={false} tabIndex={-1} {...field} />
      </View>
      <GenderRows
        label={[field.label, field.error].filter(Boolean).join(', ')}
        selectedValue={gender}
        pickerOnChange={selectGender}
        style={{ position: 'absolute', width: '100%', height: '100%', opacity: 0 }}
      />
    </View>
  );
}
