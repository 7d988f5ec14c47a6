import { View } from 'react-native';
import { PaperInput } from '@/components/inputs/PaperInput';
import { GenderRows } from './GenderRows';
import { type GenderPickerProps, useGender } from './gender';

/** The browser's own select lies over the field, unseen, and takes its taps and keys. */
export function GenderPicker({ ref, inputField, ...props }: GenderPickerProps) {
  const { gender, choose } = useGender({ inputField, ...props });
  const field = inputField?.paperInputProps;
  return (
    <View>
      <View aria-hidden>
        <PaperInput
          {...inputField}
          ref={ref}
          paperInputProps={{ editable: false, tabIndex: -1, ...field, value: gender }}
        />
      </View>
      <GenderRows
        label={[field?.label, inputField?.error].filter(Boolean).join(', ')}
        selectedValue={gender}
        pickerOnChange={choose}
        style={{ position: 'absolute', width: '100%', height: '100%', opacity: 0 }}
      />
    </View>
  );
}
