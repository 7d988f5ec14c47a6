import { useState } from 'react';
import { OptionPicker } from '@/components/choice/OptionPicker';
import { useInputRightComponent } from '@/components/hooks/useInputRightComponent';
import { groupNumber } from '@/components/inputs/groupNumber';
import { PaperInput } from '@/components/inputs/PaperInput';
import { isReal, nameOfOption } from '@/forms/fieldOptions';
import { type PickedOption, pick } from '@/forms/formSpec';
import { t } from '@/i18n/translate';
import { answerBelow } from '@/navigation/answerBelow';
import type { ScreenProps } from '@/navigation/params';
import type { FilterOption, OptionDependent } from '@/services/records/options';
import type { Id } from '@/services/records/readers';
import { removeComma } from '@/services/sharedHelpers';
import { Alignment } from '@/theme/alignment';
import { checkAmount, nameOfAmount } from './amounts';

type Asking = FilterOption & { dependent: OptionDependent };
const asksForAmount = (option?: FilterOption): option is Asking => option?.dependent !== undefined;

/** The option list of a form's field. The choice goes back to the form in its route's parameters. */
export default function FormOptionList({ navigation, route: { params } }: ScreenProps<'FormOptionListScreen'>) {
  const { key, isMulti = false, selectedValues = [], returnObj, fromDetail, mandatoryOption } = params;
  const title = params.titleLabel || t(`formOptionList:${key}`);
  // Forms may word an option in another way than its translation, which the picker would show first.
  const [options] = useState(() =>
    params.options
      .filter(isReal)
      .map((option) => ({ ...option, id: String(option.id), name: nameOfOption(option), translation: undefined })),
  );
  const [amounts, setAmounts] = useState<Record<string, string>>(() =>
    Object.fromEntries(selectedValues.map(({ id, dependent }) => [String(id), dependent?.value ?? ''])),
  );
  const [isChecked, setIsChecked] = useState(false);

  const entryOf = (chosen: Id): PickedOption | undefined => {
    const option = params.options.find(({ id }) => String(id) === String(chosen));
    // What is offered no more, and has not been given up, stays.
    if (!option) return selectedValues.find(({ id }) => String(id) === String(chosen));
    const entry = { id: option.id, value: nameOfOption(option), label: title, field: key };
    if (!asksForAmount(option)) return entry;
    const { name, suffix } = option.dependent;
    const value = removeComma(amounts[String(chosen)]) ?? '';
    return { ...entry, dependent: { label: nameOfAmount(option.dependent), name, value, suffix } };
  };

  const done = (chosen: readonly Id[]) => {
    const isWrong = ({ dependent, id }: FilterOption) =>
      dependent && chosen.some((one) => String(one) === id) && checkAmount(dependent, amounts[id] ?? '');
    if (options.some(isWrong)) return setIsChecked(true);

    const entries = chosen.flatMap((one) => entryOf(one) ?? []);
    const [first] = entries;
    const ids = entries.map(({ id }) => id);
    const answer = fromDetail
      ? { id: first?.id, name: first?.value }
      : returnObj
        ? pick(entries, isMulti)
        : { isConversion: false, isMulti, dataArray: ids };
    answerBelow(navigation, { value: { [key]: first ? answer : null } });
  };
  return (
    <OptionPicker
      title={title}
      options={options}
      selectedValues={selectedValues.map(({ id }) => String(id))}
      isMulti={isMulti}
      hasZero
      isNeeded={mandatoryOption}
      onChoose={(id) => setAmounts({ ...amounts, [id]: '' })}
      detailsOf={(option) =>
        asksForAmount(option) && (
          <AmountInput
            asked={option.dependent}
            typed={amounts[option.id] ?? ''}
            isChecked={isChecked}
            onChange={(typed) => setAmounts({ ...amounts, [option.id]: typed })}
          />
        )
      }
      onDone={done}
    />
  );
}

type AmountProps = { asked: OptionDependent; typed: string; isChecked: boolean; onChange: (typed: string) => void };

function AmountInput({ asked, typed, isChecked, onChange }: AmountProps) {
  const { IconView } = useInputRightComponent();
  const wrong = isChecked ? checkAmount(asked, typed) : undefined;
  return (
    <PaperInput
      mainContainerProps={Alignment.PHlarge}
      error={wrong && t(wrong.key, { number: wrong.number })}
      label={nameOfAmount(asked)}
      value={groupNumber(typed)}
      keyboardType="decimal-pad"
      inputMode="decimal"
      returnKeyType="done"
      autoComplete="off"
      right={<IconView rightText={asked.suffix} />}
      onChangeText={(text) => {
        const kept = groupNumber(text);
        if (kept !== undefined) onChange(kept);
      }}
    />
  );
}
