import { View } from 'react-native';
import { CheckToggle } from '@/components/choice/CheckToggle';
import { SwitchControl } from '@/components/choice/SwitchControl';
import { FormButtonView } from '@/components/forms/FormButtonView';
import { VectorIcon } from '@/components/icons/VectorIcon';
import { TextDefault } from '@/components/typography/TextDefault';
import { IFieldTypes } from '@/config/AdFormConstants';
import { ICON_TYPES } from '@/config/CommonEnums';
import { hideFromScreenReader } from '@/platform/screenReader';
import { commaSeparatedString } from '@/services/sharedHelpers';
import { Alignment } from '@/theme/alignment';
import { createStyleHook } from '@/theme/createStyleHook';
import { Metrics } from '@/theme/metrics';
import { FileUploadRow } from './FileUploadRow';
import { isFieldVisible } from './FormModel';
import { useFieldProps, useFormModelContext, useFormSelector } from './FormModelContext';
import { type FormFieldSpec, getSelectedOptions, type SelectedOption } from './formSpec';
import { HookDateRangePicker } from './HookDateRangePicker';
import { RadioRow } from './RadioRow';
import { TextInputRows } from './TextInputRows';

export function FormRow({ field }: { field: FormFieldSpec }) {
  const isVisible = useFormSelector(({ state }) => isFieldVisible(field, state));
  if (!isVisible) return null;
  const Row = rowByFieldType[field.type];
  return <Row field={field} />;
}

const arrowIcon = { iconType: ICON_TYPES.Custom, iconName: 'arrow_right', iconSize: Metrics.icons.tiny };

/** Formats a selected option. Some options have an amount: "Cash: 1,500 QAR". */
function formatOption({ value: name = '', dependent: amount }: SelectedOption) {
  if (!amount?.value) return name;
  return `${name}: ${commaSeparatedString(amount.value)} ${amount.suffix ?? ''}`.trim();
}

function PickerRow({ field }: { field: FormFieldSpec }) {
  const { openPicker } = useFormModelContext();
  const { value, change: _, ...row } = useFieldProps(field);
  return (
    <FormButtonView
      {...row}
      values={getSelectedOptions(value).map(formatOption)}
      rightIcon={arrowIcon}
      onTapped={() => openPicker(field)}
    />
  );
}

function CheckboxRow({ field }: { field: FormFieldSpec }) {
  const { label } = useFormModelContext();
  const { title, value, disabled, change } = useFieldProps(field);
  return (
    <>
      <CheckToggle
        checkTitle={title}
        selectedFilter={value === true}
        disabled={disabled}
        // Despite its name, this prop draws any checkbox as a form row.
        isOffPlan
        checkAction={() => change(value !== true)}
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
  const styles = useStyle();
  const { title, value, disabled, change } = useFieldProps(field);
  return (
    <View style={styles.switch}>
      {/* The switch has the same name. */}
      <TextDefault {...hideFromScreenReader(true)} style={styles.switchTitle}>
        {title}
      </TextDefault>
      <SwitchControl label={title} value={value === true} disabled={disabled} onValueChange={change} />
    </View>
  );
}

const rowByFieldType = {
  [IFieldTypes.INPUT]: TextInputRows,
  [IFieldTypes.BUTTON]: PickerRow,
  [IFieldTypes.CHECKBOX]: CheckboxRow,
  [IFieldTypes.RADIO]: RadioRow,
  [IFieldTypes.UPLOAD]: FileUploadRow,
  [IFieldTypes.DATE]: HookDateRangePicker,
  [IFieldTypes.SWITCH]: SwitchRow,
};

const useStyle = createStyleHook(({ colors }) => ({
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
