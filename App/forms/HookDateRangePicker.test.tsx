import { render, screen, userEvent } from '@testing-library/react-native';
import { withAppProviders } from '@/components/testing/withAppProviders';
import { IFieldTypes } from '@/config/AdFormConstants';
import { FormModel } from './FormModel';
import { FormModelContext } from './FormModelContext';
import type { DateRange, FormFieldSpec } from './formSpec';
import { HookDateRangePicker } from './HookDateRangePicker';

const press = (name: string | RegExp) => userEvent.press(screen.getByRole('button', { name }));
const ignore = () => undefined;

function show(lastDay: string, value?: DateRange) {
  const field: FormFieldSpec = {
    type: IFieldTypes.DATE,
    name: 'period',
    label: 'Period',
    lastDay: () => lastDay,
  };
  const form = new FormModel([field], { path: [], isEditing: false, lockedFields: [] }, ignore);
  form.fill({ period: value });
  const same = (text: string) => text;
  render(
    withAppProviders(
      <FormModelContext value={{ form, label: same, message: same, openPicker: ignore }}>
        <HookDateRangePicker field={field} />
      </FormModelContext>,
    ),
  );
  return form;
}

beforeEach(() => jest.useFakeTimers({ now: new Date(2026, 2, 30, 12), advanceTimers: true }));
afterEach(() => jest.useRealTimers());

test('a new period starts today and ends on a day that is allowed', async () => {
  const form = show('2026-04-02');
  await press(/^Period/);
  await press('OK');
  expect(form.state.values.period).toBeUndefined();

  await press(/^Period/);
  expect(screen.getByRole('button', { name: 'Mar 29, 2026' })).toBeDisabled();
  await press('Next month');
  expect(screen.getByRole('button', { name: 'Apr 03, 2026' })).toBeDisabled();
  await press('Apr 02, 2026');
  await press('OK');
  expect(form.state.values.period).toEqual(['2026-03-30', '2026-04-02']);
  expect(screen.getByText('Mar 30, 2026-Apr 02, 2026')).toBeTruthy();
});

test('an existing period cannot end before it starts, and does not change when the dialog is closed', async () => {
  const kept = ['2026-04-10', '2026-04-20'] as const;
  const form = show('2026-12-31', kept);
  await press(/^Period/);
  expect(screen.getByRole('button', { name: 'Apr 09, 2026' })).toBeDisabled();
  await press('Apr 12, 2026');
  await press('Close');
  expect(form.state.values.period).toEqual(kept);
});
