import { useState } from 'react';
import { OptionPicker } from '@/components/choice/OptionPicker';
import { useInputRightComponent } from '@/components/hooks/useInputRightComponent';
import { formatAmountInput, formatNumberInput } from '@/components/inputs/formatNumberInput';
import { PaperInput } from '@/components/inputs/PaperInput';
import { getFormOptionName, isSelectableOption } from '@/forms/fieldOptions';
import { type SelectedOption, toSelectedOptionsValue } from '@/forms/formSpec';
import { t } from '@/i18n/translate';
import type { ScreenProps } from '@/navigation/params';
import { goBackWithResult } from '@/navigation/screenResult';
import type { FilterOption, OptionDependent } from '@/services/records/options';
import type { Id } from '@/services/records/schema';
import { removeComma } from '@/services/sharedHelpers';
import { Alignment } from '@/theme/alignment';
import { getAmountFieldLabel, isCash, validateAmount } from './amounts';

type OptionWithAmount = FilterOption & { dependent: OptionDependent };
const requiresAmount = (option?: FilterOption): option is OptionWithAmount => option?.dependent !== undefined;

/** Shows the options of a form field. The selected options are returned as parameters of the form's route. */
export default function FormOptionList({ navigation, route: { params } }: ScreenProps<'FormOptionListScreen'>) {
  const { key, isMulti = false, selectedValues = [], returnObj, fromDetail, mandatoryOption } = params;
  const title = params.titleLabel || t(`formOptionList:${key}`);
  // Some options have a different name in forms. Remove the option's translation, because the picker would show it
  // instead of the name.
  const [options] = useState(() =>
    params.options
      .filter(isSelectableOption)
      .map((option) => ({ ...option, id: String(option.id), name: getFormOptionName(option), translation: undefined })),
  );
  const [amounts, setAmounts] = useState<Record<string, string>>(() =>
    Object.fromEntries(selectedValues.map(({ id, dependent }) => [String(id), dependent?.value ?? ''])),
  );
  const [showsErrors, setShowsErrors] = useState(false);

  const findSelectedOption = (selectedId: Id): SelectedOption | undefined => {
    const option = params.options.find(({ id }) => String(id) === String(selectedId));
    // Keep a selected option that is no longer in the list.
    if (!option) return selectedValues.find(({ id }) => String(id) === String(selectedId));
    const entry = { id: option.id, value: getFormOptionName(option), label: title, field: key };
    if (!requiresAmount(option)) return entry;
    const { dependent: amountField } = option;
    const { name, suffix } = amountField;
    const value = removeComma(amounts[String(selectedId)]) ?? '';
    return { ...entry, dependent: { label: getAmountFieldLabel(amountField), name, value, suffix } };
  };

  /** Returns the selected options in the format that the previous screen has asked for. */
  const toResult = (entries: readonly SelectedOption[]) => {
    const [first] = entries;
    if (!first) return null;
    if (fromDetail) return { id: first.id, name: first.value };
    if (returnObj) return toSelectedOptionsValue(entries, isMulti);
    // `isConversion` is false for values that only contain ids. Numeric ids are returned as numbers.
    const ids = entries.map(({ id }) => (Number.isNaN(Number(id)) ? id : Number(id)));
    return { isConversion: false, isMulti, dataArray: ids };
  };

  const submit = (selectedIds: readonly Id[]) => {
    const checkedOptions = options.filter(({ id }) => selectedIds.some((selectedId) => String(selectedId) === id));
    const hasInvalidAmount = checkedOptions.some(
      (option) => requiresAmount(option) && validateAmount(option.dependent, amounts[option.id] ?? ''),
    );
    if (hasInvalidAmount) return setShowsErrors(true);
    const entries = selectedIds.flatMap((selectedId) => findSelectedOption(selectedId) ?? []);
    goBackWithResult(navigation, { value: { [key]: toResult(entries) } });
  };
  return (
    <OptionPicker
      title={title}
      options={options}
      selectedValues={selectedValues.map(({ id }) => String(id))}
      isMulti={isMulti}
      includesZeroId
      isRequired={mandatoryOption}
      onToggle={(id) => setAmounts({ ...amounts, [id]: '' })}
      renderDetails={(option) =>
        requiresAmount(option) && (
          <AmountInput
            amountField={option.dependent}
            amount={amounts[option.id] ?? ''}
            showsError={showsErrors}
            onChange={(typed) => setAmounts({ ...amounts, [option.id]: typed })}
          />
        )
      }
      onDone={submit}
    />
  );
}

type AmountProps = {
  amountField: OptionDependent;
  amount: string;
  showsError: boolean;
  onChange: (amount: string) => void;
};

function AmountInput({ amountField, amount, showsError, onChange }: AmountProps) {
  const { IconView } = useInputRightComponent();
  const error = showsError ? validateAmount(amountField, amount) : undefined;
  return (
    <PaperInput
      mainContainerProps={Alignment.PHlarge}
      error={error && t(error.key, { number: error.number })}
      label={getAmountFieldLabel(amountField)}
      value={formatNumberInput(amount)}
      keyboardType="decimal-pad"
      inputMode="decimal"
      returnKeyType="done"
      autoComplete="off"
      right={<IconView rightText={amountField.suffix} />}
      onChangeText={(text) => {
        const newText = isCash(amountField) ? formatAmountInput(text) : formatNumberInput(text);
        if (newText !== undefined) onChange(newText);
      }}
    />
  );
}
