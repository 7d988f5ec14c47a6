import { act, fireEvent, render, screen, userEvent } from '@testing-library/react-native';
import { withAppProviders } from '@/components/testing/withAppProviders';
import { DeleteModal } from './DeleteModal';
import { LocationPicker } from './LocationPicker';

beforeEach(() => void jest.useFakeTimers());

const user = userEvent.setup();
const settle = () => act(() => jest.advanceTimersByTime(1000));

test('a double tap on a button deletes at most once, also when the dialog is opened again', async () => {
  const remove = jest.fn();
  const toggle = jest.fn();
  const dialog = (modalVisible: boolean) =>
    withAppProviders(
      <DeleteModal
        title="Delete this ad?"
        description="For good."
        modalVisible={modalVisible}
        action={remove}
        toggleModal={toggle}
      />,
    );
  const doubleTap = (name: string) => {
    const button = screen.getByRole('button', { name });
    fireEvent.press(button);
    fireEvent.press(button);
  };
  const { rerender } = render(dialog(true));
  doubleTap('Remove');
  expect([remove, toggle].map(({ mock }) => mock.calls.length)).toEqual([1, 1]);

  rerender(dialog(false));
  await settle();
  expect(screen.queryByText('Delete this ad?')).toBeNull();
  rerender(dialog(true));
  doubleTap('Cancel');
  expect([remove, toggle].map(({ mock }) => mock.calls.length)).toEqual([1, 2]);
});

const options = [
  { id: 0, name: 'Any [all]' },
  { id: '', name: 'None [all]' },
  { id: '12', name: 'Pearl (Qatar)' },
  { id: 13, name: 'West Bay [new]' },
];

test('the location list can be searched and selected from, and is complete again when it is reopened', async () => {
  const pick = jest.fn();
  const hide = jest.fn();
  const picker = (modalVisible: boolean) =>
    withAppProviders(
      <LocationPicker
        options={options}
        selectedId={12}
        fieldName="zone"
        modalVisible={modalVisible}
        selectedOption={pick}
        hideModal={hide}
      />,
    );
  const getVisibleNames = () => options.map(({ name }) => name).filter((name) => screen.queryByRole('radio', { name }));
  const { rerender } = render(picker(true));
  expect(getVisibleNames()).toEqual(['Pearl (Qatar)', 'West Bay [new]']);
  expect(screen.getByRole('radio', { name: 'Pearl (Qatar)' })).toBeChecked();

  for (const [text, found] of [
    ['pearl (qatar)', 'Pearl (Qatar)'],
    ['(pearl', 'Pearl (Qatar)'],
    ['[', 'West Bay [new]'],
  ]) {
    await user.clear(screen.getByLabelText('Search'));
    await user.type(screen.getByLabelText('Search'), text!);
    expect(getVisibleNames()).toEqual([found]);
  }
  await user.press(screen.getByRole('radio'));
  expect(pick).toHaveBeenCalledWith(options[3], 'zone');
  expect(hide).toHaveBeenCalledTimes(1);

  rerender(picker(false));
  await settle();
  rerender(picker(true));
  expect(getVisibleNames()).toHaveLength(2);
});
