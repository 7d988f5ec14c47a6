import { useTheme } from '@react-navigation/native';
import type { ReactNode } from 'react';
import { useInputRightComponent } from '@/components/hooks/useInputRightComponent';
import { VectorIcon } from '@/components/icons/VectorIcon';
import { formatAmountInput } from '@/components/inputs/formatNumberInput';
import { PaperInput } from '@/components/inputs/PaperInput';
import { Touchable } from '@/components/Touchable';
import { COMMA_SEPARATED_FIELDS } from '@/config/AdFormConstants';
import { ICON_TYPES } from '@/config/CommonEnums';
import { t } from '@/i18n/translate';
import { Metrics } from '@/theme/metrics';
import { useFieldProps, useFormModelContext } from './FormModelContext';
import { useFormScrollContext } from './formScroll';
import type { FieldValue, FormFieldSpec } from './formSpec';
import { getFieldRules, isNumericField } from './validateField';

const MAX_ROWS = 3;

const getTexts = (value: FieldValue): readonly string[] =>
  Array.isArray(value) && value.length ? value.map(String) : [''];

/** A text input, or several for a field with several values, such as a seller's phone numbers. */
export function TextInputRows({ field }: { field: FormFieldSpec }) {
  const { value, change } = useFieldProps(field);
  if (!field.appendable)
    return <TextRow field={field} errorKey={field.name} text={String(value ?? '')} onChange={change} />;

  const texts = getTexts(value);
  return texts.map((text, index) => (
    <TextRow
      // biome-ignore lint/suspicious/noArrayIndexKey: the texts have no id, only a position.
      key={index}
      field={field}
      errorKey={`${field.name}.${index}`}
      text={text}
      isAdditionalRow={index > 0}
      onChange={(newText) => change(texts.map((oldText, row) => (row === index ? newText : oldText)))}
      button={
        index > 0 ? (
          <RowButton
            glyph="remove"
            label={t('common:remove')}
            onPress={() => change(texts.filter((_, row) => row !== index))}
          />
        ) : (
          texts.length < MAX_ROWS && (
            <RowButton glyph="add" label={t('spoken:add')} onPress={() => change([...texts, ''])} />
          )
        )
      }
    />
  ));
}

function RowButton({ glyph, label, onPress }: { glyph: 'add' | 'remove'; label: string; onPress: () => void }) {
  const { colors } = useTheme();
  return (
    <Touchable aria-label={label} hitSlop={12} onPress={onPress}>
      <VectorIcon
        iconType={ICON_TYPES.Ionicons}
        name={`${glyph}-circle-outline`}
        size={Metrics.icons.xSmall}
        color={colors.primary}
      />
    </Touchable>
  );
}

type Props = {
  field: FormFieldSpec;
  /** Key of this row's error in `form.errors`. */
  errorKey: string;
  text: string;
  isAdditionalRow?: boolean;
  onChange: (text: string) => void;
  button?: ReactNode;
};

function TextRow({ field, errorKey, text, isAdditionalRow = false, onChange, button }: Props) {
  const { form, renderInput } = useFormModelContext();
  const { scrollRef, scrollYRef } = useFormScrollContext();
  const { IconView } = useInputRightComponent();
  const { title, error, required, disabled } = useFieldProps(field, errorKey);

  const { minLength, maxLength } = getFieldRules(field, form.state);
  const limit = maxLength?.value ?? (minLength && text.length < minLength.value ? minLength.value : 0);
  const isGrouped = field.thousandSeparator || COMMA_SEPARATED_FIELDS.includes(field.rightText ?? '');
  const change = (input: string) => {
    const newText = isGrouped ? formatAmountInput(input) : input;
    if (newText !== undefined) onChange(newText);
  };
  return (
    <PaperInput
      {...field.input}
      {...(isAdditionalRow && { placeholder: '+XXXXXXXX' })}
      label={title}
      value={text}
      maxLength={maxLength?.value}
      disabled={disabled}
      hasAsterisk={required}
      error={error}
      characterCount={isNumericField(field) ? 0 : limit}
      characterCountHelper={field.characterCountHelper && t(`common:${field.characterCountHelper}`)}
      right={
        button || (
          <IconView
            rightText={field.rightText && t(`common:${field.rightText}`)}
            rightIcon={field.rightIcon}
            isDisabled={disabled}
          />
        )
      }
      onChangeText={change}
      render={renderInput}
      scrollRef={scrollRef}
      scrollYRef={scrollYRef}
    />
  );
}
