import { Picker } from '@react-native-picker/picker';
import type { Ref } from 'react';
import type { StyleProp, TextStyle } from 'react-native';
import { useAppSelector } from '@/components/hooks/storeHooks';
import { optionName } from '@/i18n/optionName';
import { t } from '@/i18n/translate';
import { GenderOptionsSelector } from '@/store/adOptions/selectors';

type Props = {
  pickerRef?: Ref<Picker<string>>;
  selectedValue: string;
  pickerOnChange: (label: string) => void;
  /** Makes the picker invisible. */
  isDisplayOff?: boolean;
  label?: string;
  style?: StyleProp<TextStyle>;
};

export function GenderRows({ pickerRef, selectedValue, pickerOnChange, isDisplayOff, label, style }: Props) {
  const genders = useAppSelector(GenderOptionsSelector).map(optionName);
  // On Android, the picker only has to be mounted: `pickerRef.current.focus()` opens its dialog.
  const invisible = { position: 'absolute', width: 0, height: 0, opacity: 0 } as const;
  return (
    <Picker
      ref={pickerRef}
      // On an iPhone, the picker ignores `aria-label`.
      accessibilityLabel={label}
      selectedValue={selectedValue}
      onValueChange={pickerOnChange}
      itemStyle={{ height: 120 }}
      style={isDisplayOff ? invisible : style}
    >
      {/* Clears the selection. */}
      <Picker.Item label={t('common:emptyOption')} value="" />
      {genders.map((gender) => (
        <Picker.Item key={gender} label={gender} value={gender} />
      ))}
    </Picker>
  );
}
