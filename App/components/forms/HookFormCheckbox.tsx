import { useTheme } from '@react-navigation/native';
import type { FieldValues } from 'react-hook-form';
import { CheckablePressable } from '@/components/choice/CheckablePressable';
import { VectorIcon } from '@/components/icons/VectorIcon';
import { type HookFormFieldProps, useFormField } from '@/components/inputs/useFormField';
import { TextDefault } from '@/components/typography/TextDefault';
import { Alignment } from '@/theme/alignment';
import { createStyleHook } from '@/theme/createStyleHook';
import { Fonts } from '@/theme/fonts';
import { Metrics } from '@/theme/metrics';

type Props<Form extends FieldValues> = Omit<HookFormFieldProps<Form>, 'rules'> & { title: string; disabled?: boolean };

export function HookFormCheckbox<Form extends FieldValues>({ title, disabled = false, ...field }: Props<Form>) {
  const { colors } = useTheme();
  const styles = useStyle();
  const { value, onChange } = useFormField(field);
  const checked = !!value;
  return (
    <CheckablePressable
      role="checkbox"
      checked={checked}
      disabled={disabled}
      onPress={() => onChange(!checked)}
      hitSlop={8}
      style={styles.row}
    >
      <VectorIcon
        name={checked ? 'checked_dark' : 'checkbox-off'}
        size={Metrics.icons.tiny}
        color={checked && !disabled ? colors.primary : colors.lightFontColor}
      />
      <TextDefault numberOfLines={1} style={[styles.title, disabled && styles.disabledTitle]}>
        {title}
      </TextDefault>
    </CheckablePressable>
  );
}

const useStyle = createStyleHook(({ colors }) => ({
  row: { flexDirection: 'row', alignItems: 'center', alignSelf: 'flex-start', maxWidth: '100%' },
  title: { flexShrink: 1, ...Fonts.style.regular, ...Alignment.MLsmall },
  disabledTitle: { color: colors.lightFontColor },
}));
