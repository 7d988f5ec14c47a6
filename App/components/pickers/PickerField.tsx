import { View } from 'react-native';
import type { FlatInputProps } from '@/components/inputs/inputProps';
import { PaperInput } from '@/components/inputs/PaperInput';
import { Pressable } from '@/components/Pressable';

/** Looks like a text field, but opens a picker instead of the keyboard. */
export function PickerField({ onPress, ...inputProps }: FlatInputProps & { onPress: () => void }) {
  const { label, value, error, disabled } = inputProps;
  return (
    <Pressable
      role="button"
      aria-label={[label, value, error].filter(Boolean).join(', ')}
      disabled={disabled}
      onPress={onPress}
    >
      <View aria-hidden importantForAccessibility="no-hide-descendants" pointerEvents="none">
        <PaperInput editable={false} tabIndex={-1} {...inputProps} />
      </View>
    </Pressable>
  );
}
