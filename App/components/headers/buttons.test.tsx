import { StackActions } from '@react-navigation/native';
import { act, fireEvent, screen } from '@testing-library/react-native';
import { renderOnHomeScreen } from '@/components/testing/renderOnHomeScreen';
import type { HeaderButtonId } from '@/config/ScreenConstants';
import { LeftButton } from './LeftButton';
import { RightButton } from './RightButton';
import { SimpleHeader } from './SimpleHeader';

beforeEach(() => void jest.useFakeTimers());

/** Presses the button twice before React can re-render. */
const doubleTap = (name: string) =>
  act(() => {
    const button = screen.getByRole('button', { name });
    fireEvent.press(button);
    fireEvent.press(button);
  });

test('a double tap opens the sign-in screen once', () => {
  const { routes } = renderOnHomeScreen(<LeftButton icon="LOGIN" />, 'SignIn');
  doubleTap('Sign In');
  expect(routes().map(({ name }) => name)).toEqual(['HomeScreen', 'SignIn']);
});

test.each<[HeaderButtonId, string]>([
  ['CROSS', 'Close'],
  ['BACK', 'Back'],
  ['CANCEL', 'Cancel'],
])('a double tap on %s closes only one screen', (icon, name) => {
  const { routes, navigation } = renderOnHomeScreen(<LeftButton icon={icon} />);
  for (const _ of [1, 2]) act(() => navigation.dispatch(StackActions.push('HomeScreen')));
  doubleTap(name);
  expect(routes()).toHaveLength(2);
});

test('the second tap of a double tap does not press a button on the screen below', () => {
  const save = jest.fn();
  const { routes } = renderOnHomeScreen(
    <SimpleHeader leftIcon="LOGIN" rightButtonText="DONE" nextScreen={save} />,
    'SignIn',
  );
  const tap = (name: string) => fireEvent.press(screen.getByRole('button', { name }));
  tap('Done');
  tap('Sign In');
  expect(routes()).toHaveLength(1);
  act(() => jest.advanceTimersByTime(500));
  tap('Sign In');
  expect(routes()).toHaveLength(2);
  expect(save).toHaveBeenCalledTimes(1);
});

test('a screen can replace the action of the back arrow and set its debounce time', () => {
  const save = jest.fn();
  renderOnHomeScreen(<SimpleHeader headerTitle="Sell" leftIcon="BACK" backAction={save} debounceTime={100} />);
  for (const ms of [0, 99, 1]) {
    act(() => jest.advanceTimersByTime(ms));
    fireEvent.press(screen.getByRole('button', { name: 'Back' }));
  }
  expect(save).toHaveBeenCalledTimes(2);
});

test.each<[HeaderButtonId, string, number]>([
  ['DONE', 'Done', 0],
  ['CLEAR_ALL', 'Clear All', 0],
  ['EDIT', 'Edit', 1],
  ['SHARE', 'Share', 1],
  ['SETTING', 'Settings', 1],
])('a disabled %s button has the label %s and accepts %i taps', (id, name, taps) => {
  const press = jest.fn();
  renderOnHomeScreen(<RightButton rightButtonText={id} disabled nextScreen={press} />);
  fireEvent.press(screen.getByRole('button', { name }));
  expect(press).toHaveBeenCalledTimes(taps);
});

test('an ID without a button renders nothing', () => {
  renderOnHomeScreen(<RightButton rightButtonText="VERIFY" />);
  expect(screen.queryByRole('button')).toBeNull();
});
