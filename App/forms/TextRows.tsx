import { useTheme } from '@react-navigation/native';
import type { ReactNode } from 'react';
import { useInputRightComponent } from '@/components/hooks/useInputRightComponent';
import { VectorIcon } from '@/components/icons/VectorIcon';
import { groupNumber } from '@/components/inputs/groupNumber';
import { PaperInput } from '@/components/inputs/PaperInput';
import { Touch } from '@/components/Touch';
import { COMMA_SEPARATED_FIELDS } from '@/config/AdFormConstants';
import { ICON_TYPES } from '@/config/CommonEnums';
import { t } from '@/i18n/translate';
import { Metrics } from '@/theme/metrics';
import { holdsDigits, rulesOf } from './checkField';
import { isLocked, isRequired, rowsOf } from './Form';
import { useFormParts, useFormState } from './FormContext';
import { useFormScroll } from './formScroll';
import type { FormFieldSpec, FormValue } from './formSpec';

const MOST_ROWS = 3;

const textsOf = (value: FormValue): readonly string[] =>
  Array.isArray(value) && value.length ? value.map(String) : [''];

/** A typed text, or several of a kind, such as the phone numbers of a seller. */
export function TextRows({ field }: { field: FormFieldSpec }) {
  const { form } = useFormParts();
  const { name, appendable } = field.props;
  const count = useFormState(({ state }) => rowsOf(field, state.values[name]).length);
  const value = useFormState(({ state }) => state.values[name]);
  if (!appendable) {
    const change = (text: string) => form.change(name, text);
    return <TextRow field={field} row={name} text={String(value ?? '')} onChange={change} />;
  }

  const texts = textsOf(value);
  return texts.map((text, at) => (
    <TextRow
      // biome-ignore lint/suspicious/noArrayIndexKey: a number is known by its place.
      key={at}
      field={field}
      row={`${name}.${at}`}
      text={text}
      isFurther={at > 0}
      onChange={(changed) =>
        form.change(
          name,
          texts.map((one, row) => (row === at ? changed : one)),
        )
      }
      button={
        at > 0 ? (
          <RowButton
            glyph="remove"
            label={t('common:remove')}
            onPress={() =>
              form.change(
                name,
                texts.filter((_, row) => row !== at),
              )
            }
          />
        ) : (
          count < MOST_ROWS && (
            <RowButton glyph="add" label={t('spoken:add')} onPress={() => form.change(name, [...texts, ''])} />
          )
        )
      }
    />
  ));
}

function RowButton({ glyph, label, onPress }: { glyph: 'add' | 'remove'; label: string; onPress: () => void }) {
  const { colors } = useTheme();
  return (
    <Touch aria-label={label} hitSlop={12} onPress={onPress}>
      <VectorIcon
        iconType={ICON_TYPES.Ionicons}
        name={`${glyph}-circle-outline`}
        size={Metrics.icons.xSmall}
        color={colors.primary}
      />
    </Touch>
  );
}

type Props = {
  field: FormFieldSpec;
  /** The name under which the form keeps what is wrong with this row. */
  row: string;
  text: string;
  isFurther?: boolean;
  onChange: (text: string) => void;
  button?: ReactNode;
};

function TextRow({ field, row, text, isFurther = false, onChange, button }: Props) {
  const { form, label, message, drawInput } = useFormParts();
  const { scrollRef, scrollYRef } = useFormScroll();
  const { IconView } = useInputRightComponent();
  const { inputField = {} } = field.props;
  const settings = inputField.paperInputProps ?? {};
  const error = useFormState(({ errors }) => errors[row]);
  const required = useFormState(({ state }) => isRequired(field, state));
  const disabled = useFormState(({ state }) => isLocked(field, state));

  const { minLength, maxLength } = rulesOf(field, form.state);
  const limit = maxLength?.value ?? (minLength && text.length < minLength.value ? minLength.value : 0);
  const isGrouped = field.thousandSeparator || COMMA_SEPARATED_FIELDS.includes(field.rightText ?? '');
  const change = (typed: string) => {
    const kept = isGrouped ? groupNumber(typed) : typed;
    if (kept !== undefined) onChange(kept);
  };
  const { characterCountHelper } = inputField;
  return (
    <PaperInput
      scrollRef={scrollRef}
      scrollYRef={scrollYRef}
      hasAsterisk={required}
      error={error && message(error, { number: minLength?.value })}
      characterCount={holdsDigits(field) ? 0 : limit}
      characterCountHelper={characterCountHelper && t(`common:${characterCountHelper}`)}
      paperInputProps={{
        ...settings,
        label: label(settings.label ?? ''),
        placeholder: isFurther ? '+XXXXXXXX' : settings.placeholder,
        value: text,
        maxLength: maxLength?.value,
        disabled,
        right: button || (
          <IconView
            rightText={field.rightText && t(`common:${field.rightText}`)}
            rightIcon={field.rightIcon}
            isDisabled={disabled}
          />
        ),
        onChangeText: change,
        render: drawInput,
      }}
    />
  );
}
