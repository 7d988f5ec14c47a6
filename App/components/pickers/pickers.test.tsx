import DateTimePicker from '@react-native-community/datetimepicker';
import { Picker } from '@react-native-picker/picker';
import { configureStore } from '@reduxjs/toolkit';
import { act, render, screen, userEvent } from '@testing-library/react-native';
import { type UseFormReturn, useForm } from 'react-hook-form';
import { Provider } from 'react-redux';
import { withAppProviders } from '@/components/testing/withAppProviders';
import { AdOptionsActions } from '@/store/adOptions/slice';
import { RootReducers } from '@/store/RootReducers';
import { FormDatePicker } from './FormDatePicker';
import { FormGenderPicker } from './FormGenderPicker';

// These tests are for the pickers of iOS. Android and browsers have different ones.
jest.mock('@/platform/flags', () => ({ __iOS__: true, __ANDROID__: false, isRTL: false }));

const defaultValues = { gender: 'Female', birthday: '1990-02-28' };
let form: UseFormReturn<typeof defaultValues>;

function Profile() {
  form = useForm({ defaultValues });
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
  render(<Provider store={store}>{withAppProviders(<Profile />)}</Provider>);
});

const press = (name: string | RegExp) => userEvent.press(screen.getByRole('button', { name }));

test('the gender only changes when the user taps "Done"', async () => {
  const scrollTo = (label: string) => act(() => screen.UNSAFE_getByType(Picker).props.onValueChange(label));
  await press('Gender, Female');
  scrollTo('Male');
  await press('Cancel');
  expect(form.getValues('gender')).toBe('Female');
  await press('Gender, Female');
  scrollTo('Male');
  await press('Done');
  expect(form.getValues('gender')).toBe('Male');
  expect(screen.getByRole('button', { name: 'Gender, Male' })).toBeTruthy();
});

test('the selected date is stored in the format of the account back end', async () => {
  await press('Birthday, 1990-02-28');
  const datePicker = screen.UNSAFE_getByType(DateTimePicker);
  expect(datePicker.props.value).toEqual(new Date(1990, 1, 28));
  act(() => datePicker.props.onValueChange({}, new Date(1991, 11, 3)));
  await press('Done');
  expect(form.getValues('birthday')).toBe('1991-12-03');
});
