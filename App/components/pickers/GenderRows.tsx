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
  /** Makes the picker invisible. On Android, `pickerRef.current.focus()` still opens its dialog. */
  isDisplayOff?: boolean;
  label?: string;
  style?: StyleProp<TextStyle>;
};

export function GenderRows({ pickerRef, selectedValue, pickerOnChange, isDisplayOff, label, style }: Props) {
  const labels = useAppSelector(GenderOptionsSelector).map(optionName);
  return (
    <Picker
      ref={pickerRef}
      // On an iPhone, the picker ignores `aria-label`.
      accessibilityLabel={label}
      selectedValue={selectedValue}
      onValueChange={pickerOnChange}
      itemStyle={{ height: 120 }}
      style={isDisplayOff ? { position: 'absolute', width: 0, height: 0, opacity: 0 } : style}
    >
      {/* The first row clears the selection. */}
      {[t('common:emptyOption'), ...labels].map((text, index) => (
        <Picker.Item key={text} label={text} value={index ? text : ''} />
      ))}
    </Picker>
  );
}
