import { CheckToggle } from '@/components/choice/CheckToggle';
import { FormButtonView } from '@/components/forms/FormButtonView';
import { IFieldTypes } from '@/config/AdFormConstants';
import { ICON_TYPES } from '@/config/CommonEnums';
import { commaSeparatedString } from '@/services/sharedHelpers';
import { Metrics } from '@/theme/metrics';
import { FilesRow } from './FilesRow';
import { isLocked, isRequired, isShown } from './Form';
import { useFormParts, useFormState } from './FormContext';
import { entriesOf, type FormFieldSpec, type PickedOption } from './formSpec';
import { TagsRow } from './TagsRow';
import { TextRows } from './TextRows';

/** One field of a form, by its kind. */
export function FormRow({ field }: { field: FormFieldSpec }) {
  const shown = useFormState(({ state }) => isShown(field, state));
  if (!shown) return null;
  const Row = rows[field.type];
  return <Row field={field} />;
}

const arrow = { iconType: ICON_TYPES.Custom, iconName: 'arrow_right', iconSize: Metrics.icons.tiny };

/** "Cash: 1,500 QAR", where the choice asked for an amount. */
const wordsOf = ({ value = '', dependent }: PickedOption) =>
  dependent?.value ? `${value}: ${commaSeparatedString(dependent.value)} ${dependent.suffix ?? ''}`.trim() : value;

function ChoiceRow({ field }: { field: FormFieldSpec }) {
  const { label, message, open } = useFormParts();
  const { name, inputField } = field.props;
  const value = useFormState(({ state }) => state.values[name]);
  const error = useFormState(({ errors }) => errors[name]);
  const required = useFormState(({ state }) => isRequired(field, state));
  const disabled = useFormState(({ state }) => isLocked(field, state));
  return (
    <FormButtonView
      title={label(inputField?.paperInputProps?.label ?? '')}
      required={required}
      disabled={disabled}
      values={entriesOf(value).map(wordsOf)}
      error={error && message(error)}
      rightIcon={arrow}
      onTapped={() => open(field)}
    />
  );
}

function TickRow({ field }: { field: FormFieldSpec }) {
  const { form, label } = useFormParts();
  const { name, inputField } = field.props;
  const ticked = useFormState(({ state }) => state.values[name] === true);
  return (
    <CheckToggle
      checkTitle={label(inputField?.paperInputProps?.label ?? '')}
      selectedFilter={ticked}
      isOffPlan
      checkAction={() => form.change(name, !ticked)}
    />
  );
}

const rows = {
  [IFieldTypes.INPUT]: TextRows,
  [IFieldTypes.BUTTON]: ChoiceRow,
  [IFieldTypes.CHECKBOX]: TickRow,
  [IFieldTypes.RADIO]: TagsRow,
  [IFieldTypes.UPLOAD]: FilesRow,
};
