import DateTimePicker from '@react-native-community/datetimepicker';
import { Picker } from '@react-native-picker/picker';
import { configureStore } from '@reduxjs/toolkit';
import { act, render, screen, userEvent } from '@testing-library/react-native';
import { type UseFormReturn, useForm } from 'react-hook-form';
import { Provider } from 'react-redux';
import { inKit } from '@/components/testing/inKit';
import { AdOptionsActions } from '@/store/adOptions/slice';
import { RootReducers } from '@/store/RootReducers';
import { FormDatePicker } from './FormDatePicker';
import { FormGenderPicker } from './FormGenderPicker';

// The wheels of an iPhone; Android and browsers open pickers of their own.
jest.mock('@/platform/flags', () => ({ __iOS__: true, __ANDROID__: false, isRTL: false }));

const start = { gender: 'Female', birthday: '1990-02-28' };
let form: UseFormReturn<typeof start>;

function Profile() {
  form = useForm({ defaultValues: start });
  const label = (text: string) => ({ paperInputProps: { label: text } });
  return (
    <>
      <FormGenderPicker control={form.control} name="gender" inputField={label('Gender')} />
      <FormDatePicker control={form.control} name="birthday" inputField={label('Birthday')} />
    </>
  );
}

beforeEach(() => {
  const store = configureStore({ reducer: RootReducers });
  const gender = [
    { id: 'any', name: 'Any' },
    { id: 1, name: 'male', translation: { en: 'Male', ar: 'ذكر' } },
    { id: 2, name: 'Female' },
  ];
  store.dispatch(AdOptionsActions.addFeatures({}, { filterOrders: {}, filterValues: { gender } }, {}));
  render(<Provider store={store}>{inKit(<Profile />)}</Provider>);
});

const press = (name: string | RegExp) => userEvent.press(screen.getByRole('button', { name }));

test('a gender is written by "Done" alone', async () => {
  const turn = (label: string) => act(() => screen.UNSAFE_getByType(Picker).props.onValueChange(label));
  await press('Gender, Female');
  turn('Male');
  await press('Cancel');
  expect(form.getValues('gender')).toBe('Female');
  await press('Gender, Female');
  turn('Male');
  await press('Done');
  expect(form.getValues('gender')).toBe('Male');
  expect(screen.getByRole('button', { name: 'Gender, Male' })).toBeTruthy();
});

test('a day is kept as the account back end writes it', async () => {
  await press('Birthday, 1990-02-28');
  const wheel = screen.UNSAFE_getByType(DateTimePicker);
  expect(wheel.props.value).toEqual(new Date(1990, 1, 28));
  act(() => wheel.props.onValueChange({}, new Date(1991, 11, 3)));
  await press('Done');
  expect(form.getValues('birthday')).toBe('1991-12-03');
});
