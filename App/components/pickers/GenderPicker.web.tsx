import { View } from 'react-native';
import { PaperInput } from '@/components/inputs/PaperInput';
import { GenderRows } from './GenderRows';
import { type GenderPickerProps, useGender } from './gender';

/** The browser's own select lies over the field, unseen, and takes its taps and keys. */
export function GenderPicker(props: GenderPickerProps) {
  const { gender, choose, field } = useGender(props);
  return (
    <View>
      <View aria-hidden>
        <PaperInput editable={false} tabIndex={-1} {...field} />
      </View>
      <GenderRows
        label={[field.label, field.error].filter(Boolean).join(', ')}
        selectedValue={gender}
        pickerOnChange={choose}
        style={{ position: 'absolute', width: '100%', height: '100%', opacity: 0 }}
      />
    </View>
  );
}
