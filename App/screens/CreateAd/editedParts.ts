import { entryOf } from '@/components/formPages/Form';
import { optionsOf } from '@/components/formPages/fieldOptions';
import { type FormFieldSpec, type FormState, type PickedOption, pick } from '@/components/formPages/formSpec';
import { COMMA_SEPARATED_FIELDS, IFieldTypes } from '@/config/AdFormConstants';
import { t } from '@/i18n/translate';
import { type Id, id, list, record, text } from '@/services/records/readers';
import { commaSeparatedString } from '@/services/sharedHelpers';

// What the fillings of all back ends share. A choice that is offered no more stays what it was.

/** An ad as its back end sends it. */
export type Sent = Readonly<Record<string, unknown>>;

export const lower = (value: unknown) => String(value ?? '').toLowerCase();

/** The option of that id as the list has it now, else the choice as the ad tells it. */
export function picked(field: FormFieldSpec, form: FormState, wanted: Id, name = ''): PickedOption {
  const option = optionsOf(field, form)?.find((one) => String(one.id) === String(wanted));
  const label = t(`formOptionList:${field.props.name}`);
  return option ? entryOf(field, option, label) : { id: wanted, value: name, label, field: field.props.name };
}

export const pickAll = (field: FormFieldSpec, entries: readonly PickedOption[]) =>
  entries.length ? pick(entries, field.multiSelect) : undefined;

export const isInput = ({ type }: FormFieldSpec) => type === IFieldTypes.INPUT;

export function typedText(name: string, value: unknown) {
  const written = text(value) ?? '';
  return COMMA_SEPARATED_FIELDS.includes(name) ? commaSeparatedString(written) : written;
}

/** What an ad says in rows of its details. */
export const detailRows = list(record({ id, field: text, value: text }));
export const labelOf = ({ props }: FormFieldSpec) => props.inputField?.paperInputProps?.label ?? '';
