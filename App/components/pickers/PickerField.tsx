import type { Ref } from 'react';
import { Pressable, type TextInput, View } from 'react-native';
import { PaperInput, type PaperInputProps } from '@/components/inputs/PaperInput';

type Props = { ref?: Ref<TextInput>; inputField?: PaperInputProps; value: string; onPress: () => void };

/** Looks like a text field, and opens a picker instead of the keyboard. */
export function PickerField({ ref, inputField, value, onPress }: Props) {
  const { label, disabled } = inputField?.paperInputProps ?? {};
  const spoken = [label, value, inputField?.error].filter(Boolean).join(', ');
  return (
    <Pressable role="button" aria-label={spoken} disabled={disabled} onPress={onPress}>
      <View aria-hidden importantForAccessibility="no-hide-descendants" pointerEvents="none">
        <PaperInput
          {...inputField}
          ref={ref}
          paperInputProps={{ editable: false, tabIndex: -1, ...inputField?.paperInputProps, value }}
        />
      </View>
    </Pressable>
  );
}
