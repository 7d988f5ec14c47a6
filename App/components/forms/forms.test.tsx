import { act, fireEvent, render, screen, userEvent } from '@testing-library/react-native';
import { type UseFormReturn, useForm } from 'react-hook-form';
import { OptionSelectionCard } from '@/components/choice/OptionSelectionCard';
import { inKit } from '@/components/testing/inKit';
import { FormCheckbox } from './FormCheckbox';
import { HookFormButtonView } from './HookFormButtonView';
import { HookFormCheckbox } from './HookFormCheckbox';
import { HookFormRadioGroup } from './HookFormRadioGroup';
import { HookFormSwitchButton } from './HookFormSwitchButton';

type Picked = { name: string };
const start = { areas: [{ name: 'A' }, { name: 'B' }] as Picked | Picked[] | undefined, send: 'SMS', fixed: true };
let form: UseFormReturn<typeof start & { many?: boolean; notify?: boolean; terms?: boolean }>;

function Offer() {
  form = useForm({ defaultValues: start });
  const { control } = form;
  const ways = ['SMS', 'WhatsApp'].map((value) => ({ label: `Send by ${value}`, value }));
  return (
    <>
      <HookFormButtonView control={control} name="areas" title="Areas" rules={{ required: 'categoryRequired' }} />
      <HookFormRadioGroup control={control} name="send" radioOptions={ways} />
      <HookFormCheckbox control={control} name="many" title="Many" />
      <HookFormCheckbox control={control} name="fixed" title="Fixed" disabled />
      <HookFormSwitchButton control={control} name="notify" title="Notify" />
      <FormCheckbox control={control} name="terms" title="Terms" rules={{ required: true }} />
    </>
  );
}

test('fields show what their form holds and write what is chosen', async () => {
  render(inKit(<Offer />));
  expect(screen.getByText('A, B')).toBeTruthy();
  act(() => form.setValue('areas', { name: 'C' }));
  expect(screen.getByText('C')).toBeTruthy();

  await userEvent.press(screen.getByRole('radio', { name: 'Send by WhatsApp' }));
  for (const name of ['Many', 'Fixed']) await userEvent.press(screen.getByRole('checkbox', { name }));
  fireEvent(screen.getByLabelText('Notify'), 'valueChange', true);
  expect(form.getValues()).toMatchObject({ send: 'WhatsApp', many: true, fixed: true, notify: true, terms: false });
  expect(screen.getByRole('radio', { name: 'Send by WhatsApp', checked: true })).toBeTruthy();

  const sent = jest.fn();
  act(() => form.setValue('areas', undefined));
  await act(() => form.handleSubmit(sent)());
  expect(screen.getByText('Please select a category.')).toBeTruthy();
  act(() => form.setValue('areas', { name: 'D' }));
  await userEvent.press(screen.getByRole('checkbox', { name: 'Terms' }));
  await act(() => form.handleSubmit(sent)());
  expect(sent).toHaveBeenCalledTimes(1);
});

test('an option without an id of its own is never handed over', async () => {
  const choose = jest.fn();
  render(
    inKit(
      <>
        <OptionSelectionCard title="Any" itemId={0} selectedOption={choose} />
        <OptionSelectionCard title="Villa" itemId={7} selectedOption={choose} />
      </>,
    ),
  );
  for (const name of ['Any', 'Villa']) await userEvent.press(screen.getByRole('checkbox', { name }));
  expect(choose.mock.calls).toEqual([[7]]);
});
