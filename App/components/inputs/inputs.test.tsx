import { fireEvent, render, screen, userEvent } from '@testing-library/react-native';
import { Profiler, type ReactElement } from 'react';
import { type UseFormReturn, useForm } from 'react-hook-form';
import { HookFormInput } from '@/components/forms/HookFormInput';
import { withAppProviders } from '@/components/testing/withAppProviders';
import { PaperFormInput } from './PaperFormInput';
import { PaperInput } from './PaperInput';
import { PasswordInput } from './PasswordInput';

type Values = Record<string, string>;
let form: UseFormReturn<Values>;

type RenderFields = (control: UseFormReturn<Values>['control']) => ReactElement;
function Form({ renderFields }: { renderFields: RenderFields }) {
  form = useForm<Values>({ mode: 'all' });
  return renderFields(form.control);
}
const renderInForm = (renderFields: RenderFields) => render(withAppProviders(<Form renderFields={renderFields} />));

test('typing in a form of 30 fields re-renders only the changed field', async () => {
  const renderedFields: string[] = [];
  const names = Array.from({ length: 30 }, (_, index) => `field ${index}`);
  renderInForm((control) => (
    <>
      {names.map((name) => (
        <Profiler key={name} id={name} onRender={(id) => renderedFields.push(id)}>
          <PaperFormInput control={control} name={name} rules={{ required: 'Missing' }} label={name} />
        </Profiler>
      ))}
    </>
  ));
  expect(new Set(renderedFields).size).toBe(30);
  renderedFields.length = 0;
  await userEvent.type(screen.getByLabelText('field 7'), 'Villa');
  expect(new Set(renderedFields)).toEqual(new Set(['field 7']));
  expect(form.getValues('field 7')).toBe('Villa');
});

test('a number field adds thousands separators, keeps the decimals and rejects letters', async () => {
  const append = jest.fn();
  renderInForm((control) => (
    <PaperFormInput control={control} name="price" isCommaSeparator appendValue={append} label="Price" />
  ));
  const price = screen.getByLabelText('Price');
  await userEvent.type(price, '1250x0.5');
  expect(price).toHaveDisplayValue('12,500.5');
  expect(form.getValues('price')).toBe('12,500.5');
  await userEvent.clear(price);
  expect(form.getValues('price')).toBe('');
  expect(append).not.toHaveBeenCalled();
});

test('a field shows the message of its failed rule, or the error that the caller passes', async () => {
  const label = (text: string) => ({ paperInputProps: { label: text } });
  renderInForm((control) => (
    <>
      <PaperFormInput control={control} name="plain" rules={{ required: 'Say it' }} inputField={label('Plain')} />
      <HookFormInput control={control} name="key" rules={{ required: 'categoryRequired' }} inputField={label('Key')} />
      <HookFormInput
        control={control}
        name="gift"
        rules={{ required: 'Please enter a message.' }}
        inputField={label('Gift')}
      />
      <PaperFormInput control={control} name="own" translateError="The server says no" inputField={label('Own')} />
    </>
  ));
  expect(screen.getByText('The server says no')).toBeTruthy();
  expect(screen.queryByText('Say it')).toBeNull();
  for (const name of ['Plain', 'Key', 'Gift']) fireEvent(screen.getByLabelText(name), 'blur');
  for (const text of ['Say it', 'Please select a category.', 'Please enter a message.']) await screen.findByText(text);
});

test('a focused multiline field scrolls the page by as much as it grows, and is validated on blur', async () => {
  const scrollTo = jest.fn();
  const scrollRef = { current: { scrollTo } };
  renderInForm((control) => (
    <PaperFormInput
      control={control}
      name="about"
      rules={{ required: 'Tell us more' }}
      label="About"
      multiline
      scrollRef={scrollRef}
      scrollYRef={{ current: 300 }}
    />
  ));
  const about = screen.getByLabelText('About');
  const grow = (height: number) => fireEvent(about, 'layout', { nativeEvent: { layout: { height } } });
  grow(40);
  fireEvent(about, 'focus');
  grow(60);
  grow(80);
  fireEvent(about, 'blur');
  grow(120);
  fireEvent(about, 'focus');
  grow(145);
  expect(scrollTo.mock.calls).toEqual([[{ y: 320 }], [{ y: 320 }], [{ y: 325 }]]);
  expect(await screen.findByText('Tell us more')).toBeTruthy();
});

test('`maxLength` replaces the default limit of 100 characters, even if it is undefined', () => {
  const getMaxLength = (settings: object) => {
    render(withAppProviders(<PaperInput label="Text" {...settings} />));
    return screen.getByLabelText('Text').props.maxLength;
  };
  expect([{}, { maxLength: 80 }, { maxLength: undefined }].map(getMaxLength)).toEqual([100, 80, undefined]);
});

test.each([
  ['\u2066\u061c+974 5550\u20111234\u2069', { inputMode: 'tel', keyboardType: 'phone-pad' }, '+97455501234'],
  ['00974-5550-1234', { inputMode: 'tel', keyboardType: 'phone-pad' }, '+97455501234'],
  ['+974+974 5550 1234', { inputMode: 'tel', keyboardType: 'phone-pad' }, '+97455501234'],
  ['+974974 5550 1234', { inputMode: 'tel', keyboardType: 'phone-pad' }, '+97455501234'],
  ['+974٠٠٩٧٤٥٥٥٠١٢٣٤', { inputMode: 'tel', keyboardType: 'phone-pad' }, '+97455501234'],
  ['+974001234', { inputMode: 'tel', keyboardType: 'phone-pad' }, '+974001234'],
  ['\u200famal@example.com', { autoCapitalize: 'none' }, 'amal@example.com'],
  ['\u200fpass', { autoCapitalize: 'none', secureTextEntry: false }, '\u200fpass'],
  ['\u200fبيت', {}, '\u200fبيت'],
] as const)('pasting %j into a field with %j', (pasted, settings, expected) => {
  const onChangeText = jest.fn();
  render(withAppProviders(<PaperInput label="Text" {...settings} onChangeText={onChangeText} />));
  fireEvent.changeText(screen.getByLabelText('Text'), pasted);
  expect(onChangeText).toHaveBeenCalledWith(expected);
});

test('a button shows and hides the password', async () => {
  renderInForm((control) => <PasswordInput control={control} name="password" label="Password" />);
  const isHidden = () => screen.getByLabelText('Password').props.secureTextEntry;
  expect(isHidden()).toBe(true);
  await userEvent.press(screen.getByRole('button', { name: 'Show password' }));
  expect(isHidden()).toBe(false);
  await userEvent.press(screen.getByRole('button', { name: 'Hide password' }));
  expect(isHidden()).toBe(true);
});

test('the return key submits the name of the next field', () => {
  const onSubmitAction = jest.fn();
  render(withAppProviders(<PaperInput nextField="userPass" onSubmitAction={onSubmitAction} label="Phone" />));
  fireEvent(screen.getByLabelText('Phone'), 'submitEditing');
  expect(onSubmitAction).toHaveBeenCalledWith('userPass');
});
