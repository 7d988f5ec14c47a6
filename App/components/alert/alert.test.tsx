import { act, render, screen, userEvent } from '@testing-library/react-native';
import { useContext } from 'react';
import { withAppProviders } from '@/components/testing/withAppProviders';
import { links } from '@/platform/links';
import { showFlashMessage } from '@/utils/flash';
import { AlertContext, AlertProvider } from './AlertProvider';
import { toAlertOptions } from './toAlertOptions';
import type { AlertHandle, AlertOptions } from './ZelAlert';

let alert: AlertHandle;
const Screen = () => {
  alert = useContext(AlertContext);
  return null;
};
const show = (options: AlertOptions) => act(() => alert.showAlert(options));
const finishAnimations = () => act(() => jest.advanceTimersByTime(500));

beforeEach(() => {
  jest.useFakeTimers();
  // At time 0, the HTML renderer would log a warning, because it takes the first render for a quick re-render.
  jest.advanceTimersByTime(100);
  render(
    withAppProviders(
      <AlertProvider>
        <Screen />
      </AlertProvider>,
    ),
  );
});

test('a new alert replaces the previous one, and its buttons never run the previous actions', async () => {
  const user = userEvent.setup();
  const remove = jest.fn();
  const onCancel = jest.fn();
  show({
    title: 'Remove this ad?',
    description: 'For good.',
    rightBtnText: 'Yes',
    cancelBtn: 'No',
    action: remove,
    onCancel,
  });
  show({ title: 'You are offline' });
  expect(screen.queryByText('Remove this ad?')).toBeNull();
  expect(screen.queryByText('For good.')).toBeNull();
  expect(screen.queryByText('No')).toBeNull();
  await user.press(screen.getByRole('button', { name: 'Yes' }));
  await finishAnimations();
  expect(screen.queryByText('You are offline')).toBeNull();
  expect(remove).not.toHaveBeenCalled();

  show({ description: 'Only the texts carry over.', showCross: true });
  expect(screen.getByText('You are offline')).toBeTruthy();
  await user.press(screen.getByRole('button', { name: 'Close' }));
  expect(onCancel).not.toHaveBeenCalled();
});

test('a blocking alert stays open, and other alerts are ignored', async () => {
  const user = userEvent.setup();
  const update = jest.fn();
  show({ title: 'Update now', rightBtnText: 'Update', action: update, blockerAlert: true });
  show({ title: 'Something else', action: jest.fn() });
  await user.press(screen.getByText('Update'));
  await user.press(screen.getByText('Update'));
  expect(update).toHaveBeenCalledTimes(2);
  expect(screen.getByText('Update now')).toBeTruthy();
  act(() => alert.closeAlert());
  await finishAnimations();
  expect(screen.queryByText('Update now')).toBeNull();
});

test('an alert that is opened by the action of another one stays open', async () => {
  show({ title: 'Publish?', rightBtnText: 'Yes', action: () => alert.showAlert({ title: 'Published' }) });
  await userEvent.setup().press(screen.getByText('Yes'));
  await finishAnimations();
  expect(screen.getByText('Published')).toBeTruthy();
});

test('links in a title open web pages, phone numbers and email addresses, but nothing else', async () => {
  const user = userEvent.setup();
  const opened = jest.spyOn(links, 'open').mockResolvedValue();
  jest.spyOn(links, 'canOpen').mockResolvedValue(true);
  const addresses = [
    'https://zellora.example/help',
    'tel:+974 4400 1122',
    'mailto:help@zellora.example',
    'zel://sell',
    'httpx:go',
  ];
  show({ title: `Ask us: ${addresses.map((address, index) => `<a href="${address}">way ${index}</a>`).join(' ')}` });
  for (const index of addresses.keys()) await user.press(await screen.findByText(`way ${index}`));
  expect(opened.mock.calls.flat()).toEqual([addresses[0], 'tel:+97444001122', addresses[2]]);

  show({ title: '<!doctype html><h1>502</h1>' });
  expect(screen.getByText('Something went wrong!')).toBeTruthy();
});

test('an alert request shows translated texts, and its action runs after the dialog has closed', async () => {
  const action = jest.fn();
  show(toAlertOptions({ title: 'cameraPermission', rightBtnText: 'settings', cancelBtn: 'cancel', action }));
  expect(screen.getByText('Camera permission is required to capture images')).toBeTruthy();
  expect(screen.getByText('Cancel')).toBeTruthy();
  await userEvent.setup().press(screen.getByText('Settings'));
  await finishAnimations();
  expect(screen.queryByText('Settings')).toBeNull();
  expect(action).not.toHaveBeenCalled();
  await finishAnimations();
  expect(action).toHaveBeenCalledTimes(1);

  show(toAlertOptions({ title: 'The server is closed today.' }));
  expect(screen.getByText('The server is closed today.')).toBeTruthy();
  expect(screen.getByRole('button', { name: 'OK' })).toBeTruthy();
  expect(screen.queryByText('Cancel')).toBeNull();
});

test('a flash message disappears after 4 seconds, or when the next one is shown', () => {
  const hidden = jest.fn();
  act(() => showFlashMessage({ message: 'Saved', onHide: () => hidden('Saved') }));
  act(() => showFlashMessage({ message: 'Sent', onHide: () => hidden('Sent') }));
  expect(screen.queryByText('Saved')).toBeNull();
  act(() => jest.advanceTimersByTime(3900));
  expect(screen.getByText('Sent')).toBeTruthy();
  act(() => jest.advanceTimersByTime(200));
  expect(screen.queryByText('Sent')).toBeNull();
  expect(hidden.mock.calls).toEqual([['Saved'], ['Sent']]);
});
