import { act, render, screen, userEvent } from '@testing-library/react-native';
import { useContext } from 'react';
import { inKit } from '@/components/testing/inKit';
import { links } from '@/platform/links';
import { showFlashMessage } from '@/utils/flash';
import { AlertContext, AlertProvider } from './AlertProvider';
import { alertOptions } from './alertOptions';
import type { AlertHandle, AlertOptions } from './ZelAlert';

let alert: AlertHandle;
const Screen = () => {
  alert = useContext(AlertContext);
  return null;
};
const show = (options: AlertOptions) => act(() => alert.showAlert(options));
const settle = () => act(() => jest.advanceTimersByTime(500));

beforeEach(() => {
  jest.useFakeTimers();
  // The HTML renderer takes a first drawing in the first moments of the clock for a second one.
  jest.advanceTimersByTime(100);
  render(
    inKit(
      <AlertProvider>
        <Screen />
      </AlertProvider>,
    ),
  );
});

test('a dialog confirms only what it asks itself', async () => {
  const user = userEvent.setup();
  const remove = jest.fn();
  const stay = jest.fn();
  show({
    title: 'Remove this ad?',
    description: 'For good.',
    rightBtnText: 'Yes',
    cancelBtn: 'No',
    action: remove,
    onCancel: stay,
  });
  show({ title: 'You are offline' });
  expect(screen.queryByText('Remove this ad?')).toBeNull();
  expect(screen.queryByText('For good.')).toBeNull();
  expect(screen.queryByText('No')).toBeNull();
  await user.press(screen.getByRole('button', { name: 'Yes' }));
  await settle();
  expect(screen.queryByText('You are offline')).toBeNull();
  expect(remove).not.toHaveBeenCalled();

  show({ description: 'Only the texts carry over.', showCross: true });
  expect(screen.getByText('You are offline')).toBeTruthy();
  await user.press(screen.getByRole('button', { name: 'Close' }));
  expect(stay).not.toHaveBeenCalled();
});

test('a blocking dialog stays and lets no other in', async () => {
  const user = userEvent.setup();
  const update = jest.fn();
  show({ title: 'Update now', rightBtnText: 'Update', action: update, blockerAlert: true });
  show({ title: 'Something else', action: jest.fn() });
  await user.press(screen.getByText('Update'));
  await user.press(screen.getByText('Update'));
  expect(update).toHaveBeenCalledTimes(2);
  expect(screen.getByText('Update now')).toBeTruthy();
  act(() => alert.closeAlert());
  await settle();
  expect(screen.queryByText('Update now')).toBeNull();
});

test('what an action shows next stays on screen', async () => {
  show({ title: 'Publish?', rightBtnText: 'Yes', action: () => alert.showAlert({ title: 'Published' }) });
  await userEvent.setup().press(screen.getByText('Yes'));
  await settle();
  expect(screen.getByText('Published')).toBeTruthy();
});

test('a title opens web pages, phone numbers and mail addresses only', async () => {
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
  show({ title: `Ask us: ${addresses.map((address, at) => `<a href="${address}">way ${at}</a>`).join(' ')}` });
  for (const at of addresses.keys()) await user.press(await screen.findByText(`way ${at}`));
  expect(opened.mock.calls.flat()).toEqual([addresses[0], 'tel:+97444001122', addresses[2]]);

  show({ title: '<!doctype html><h1>502</h1>' });
  expect(screen.getByText('Something went wrong!')).toBeTruthy();
});

test('a request is worded, and its action waits until the dialog is gone', async () => {
  const action = jest.fn();
  show(alertOptions({ title: 'cameraPermission', rightBtnText: 'settings', cancelBtn: 'cancel', action }));
  expect(screen.getByText('Camera permission is required to capture images')).toBeTruthy();
  expect(screen.getByText('Cancel')).toBeTruthy();
  await userEvent.setup().press(screen.getByText('Settings'));
  await settle();
  expect(screen.queryByText('Settings')).toBeNull();
  expect(action).not.toHaveBeenCalled();
  await settle();
  expect(action).toHaveBeenCalledTimes(1);
});

test('a flash message leaves after 4 seconds, or for the next one', () => {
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
