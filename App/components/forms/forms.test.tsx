import { act, fireEvent, render, screen, userEvent } from '@testing-library/react-native';
import { type UseFormReturn, useForm } from 'react-hook-form';
import { OptionSelectionCard } from '@/components/choice/OptionSelectionCard';
import { withAppProviders } from '@/components/testing/withAppProviders';
import { FormCheckbox } from './FormCheckbox';
import { HookFormButtonView } from './HookFormButtonView';
import { HookFormCheckbox } from './HookFormCheckbox';
import { HookFormRadioGroup } from './HookFormRadioGroup';
import { HookFormSwitchButton } from './HookFormSwitchButton';

type Option = { name: string };
const initialValues = {
  areas: [{ name: 'A' }, { name: 'B' }] as Option | Option[] | undefined,
  send: 'SMS',
  fixed: true,
};
let form: UseFormReturn<typeof initialValues & { many?: boolean; notify?: boolean; terms?: boolean }>;

function OfferForm() {
  form = useForm({ defaultValues: initialValues });
  const { control } = form;
  const channelOptions = ['SMS', 'WhatsApp'].map((value) => ({ label: `Send by ${value}`, value }));
  return (
    <>
      <HookFormButtonView control={control} name="areas" title="Areas" rules={{ required: 'categoryRequired' }} />
      <HookFormRadioGroup control={control} name="send" radioOptions={channelOptions} />
      <HookFormCheckbox control={control} name="many" title="Many" />
      <HookFormCheckbox control={control} name="fixed" title="Fixed" disabled />
      <HookFormSwitchButton control={control} name="notify" title="Notify" />
      <FormCheckbox control={control} name="terms" title="Terms" rules={{ required: true }} />
    </>
  );
}

test('fields show the values of their form and update them', async () => {
  render(withAppProviders(<OfferForm />));
  expect(screen.getByText('A, B')).toBeTruthy();
  act(() => form.setValue('areas', { name: 'C' }));
  expect(screen.getByText('C')).toBeTruthy();

  await userEvent.press(screen.getByRole('radio', { name: 'Send by WhatsApp' }));
  for (const name of ['Many', 'Fixed']) await userEvent.press(screen.getByRole('checkbox', { name }));
  fireEvent(screen.getByLabelText('Notify'), 'valueChange', true);
  expect(form.getValues()).toMatchObject({ send: 'WhatsApp', many: true, fixed: true, notify: true, terms: false });
  expect(screen.getByRole('radio', { name: 'Send by WhatsApp', checked: true })).toBeTruthy();

  const onSubmit = jest.fn();
  act(() => form.setValue('areas', undefined));
  await act(() => form.handleSubmit(onSubmit)());
  expect(screen.getByText('Please select a category.')).toBeTruthy();
  act(() => form.setValue('areas', { name: 'D' }));
  await userEvent.press(screen.getByRole('checkbox', { name: 'Terms' }));
  await act(() => form.handleSubmit(onSubmit)());
  expect(onSubmit).toHaveBeenCalledTimes(1);
});

test('selecting an option with the ID 0 does not call the handler', async () => {
  const onSelect = jest.fn();
  render(
    withAppProviders(
      <>
        <OptionSelectionCard title="Any" itemId={0} selectedOption={onSelect} />
        <OptionSelectionCard title="Villa" itemId={7} selectedOption={onSelect} />
      </>,
    ),
  );
  for (const name of ['Any', 'Villa']) await userEvent.press(screen.getByRole('checkbox', { name }));
  expect(onSelect.mock.calls).toEqual([[7]]);
});
