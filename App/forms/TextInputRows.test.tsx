import { fireEvent, render, screen, userEvent } from '@testing-library/react-native';
import { withAppProviders } from '@/components/testing/withAppProviders';
import { carContactFields } from './ads/vehicleForms';
import { FormModel } from './FormModel';
import { FormModelContext } from './FormModelContext';
import { TextInputRows } from './TextInputRows';

const same = (text: string) => text;
const ignore = () => undefined;

test('a seller can enter up to three phone numbers, and remove all but the first', async () => {
  const field = carContactFields.find(({ name }) => name === 'contactMobile')!;
  const form = new FormModel([field], { path: [], isEditing: false, lockedFields: [] }, ignore);
  render(
    withAppProviders(
      <FormModelContext value={{ form, label: same, message: same, openPicker: ignore }}>
        <TextInputRows field={field} />
      </FormModelContext>,
    ),
  );
  const enter = (row: number, number: string) => fireEvent.changeText(screen.getAllByLabelText(/^phone/)[row]!, number);
  enter(0, '+97455501234');
  for (const [row, number] of [
    [1, '+4915112345678'],
    [2, '+33612345678'],
  ] as const) {
    await userEvent.press(screen.getByRole('button', { name: 'Add' }));
    enter(row, number);
  }
  expect(screen.queryByRole('button', { name: 'Add' })).toBeNull();
  enter(1, '+4915199999999');
  expect(form.state.values.contactMobile).toEqual(['+97455501234', '+4915199999999', '+33612345678']);
  const [removeSecond, ...others] = screen.getAllByRole('button', { name: 'Remove' });
  expect(others).toHaveLength(1);
  await userEvent.press(removeSecond!);
  expect(form.state.values.contactMobile).toEqual(['+97455501234', '+33612345678']);
});
