import { View } from 'react-native';
import { CheckToggle } from '@/components/choice/CheckToggle';
import { SwitchControl } from '@/components/choice/SwitchControl';
import { FormButtonView } from '@/components/forms/FormButtonView';
import { VectorIcon } from '@/components/icons/VectorIcon';
import { TextDefault } from '@/components/typography/TextDefault';
import { IFieldTypes } from '@/config/AdFormConstants';
import { ICON_TYPES } from '@/config/CommonEnums';
import { commaSeparatedString } from '@/services/sharedHelpers';
import { Alignment } from '@/theme/alignment';
import { Metrics } from '@/theme/metrics';
import { themedStyles } from '@/theme/themedStyles';
import { FilesRow } from './FilesRow';
import { isLocked, isRequired, isShown } from './Form';
import { useFormParts, useFormState } from './FormContext';
import { entriesOf, type FormFieldSpec, type PickedOption } from './formSpec';
import { HookDateRangePicker } from './HookDateRangePicker';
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
  const disabled = useFormState(({ state }) => isLocked(field, state));
  return (
    <>
      <CheckToggle
        checkTitle={label(inputField?.paperInputProps?.label ?? '')}
        selectedFilter={ticked}
        disabled={disabled}
        isOffPlan
        checkAction={() => form.change(name, !ticked)}
      />
      {field.hint && <Hint text={label(field.hint)} />}
    </>
  );
}

function Hint({ text }: { text: string }) {
  const styles = useStyle();
  return (
    <View style={styles.hint}>
      <VectorIcon
        iconType={ICON_TYPES.Ionicons}
        name="bulb-outline"
        size={Metrics.icons.medium}
        color={styles.hintText.color}
      />
      <TextDefault small forceRTL={false} style={styles.hintText}>
        {text}
      </TextDefault>
    </View>
  );
}

function SwitchRow({ field }: { field: FormFieldSpec }) {
  const { form, label } = useFormParts();
  const styles = useStyle();
  const { name, inputField } = field.props;
  const on = useFormState(({ state }) => state.values[name] === true);
  const disabled = useFormState(({ state }) => isLocked(field, state));
  const title = label(inputField?.paperInputProps?.label ?? '');
  return (
    <View style={styles.switch}>
      <TextDefault style={styles.switchTitle}>{title}</TextDefault>
      <SwitchControl label={title} value={on} disabled={disabled} onValueChange={(value) => form.change(name, value)} />
    </View>
  );
}

const rows = {
  [IFieldTypes.INPUT]: TextRows,
  [IFieldTypes.BUTTON]: ChoiceRow,
  [IFieldTypes.CHECKBOX]: TickRow,
  [IFieldTypes.RADIO]: TagsRow,
  [IFieldTypes.UPLOAD]: FilesRow,
  [IFieldTypes.DATE]: HookDateRangePicker,
  [IFieldTypes.SWITCH]: SwitchRow,
};

const useStyle = themedStyles(({ colors }) => ({
  hint: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    borderRadius: 8,
    backgroundColor: colors.yellowBg,
    ...Alignment.Psmall,
    ...Alignment.MTsmall,
  },
  hintText: { flex: 1, color: colors.darkGold },
  switch: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', ...Alignment.PVsmall },
  switchTitle: { flexShrink: 1 },
}));
