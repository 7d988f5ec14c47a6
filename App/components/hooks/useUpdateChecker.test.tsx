import { act, render, screen, userEvent } from '@testing-library/react-native';
import { BackHandler } from 'react-native';
import { AlertProvider } from '@/components/alert/AlertProvider';
import { withAppProviders } from '@/components/testing/withAppProviders';
import { DebugFlags } from '@/config/DebugFlags';
import { links } from '@/platform/links';
import * as store from '@/platform/storeVersion';
import { useUpdateChecker } from './useUpdateChecker';

const storeUrl = 'https://store.example/zellora';

const UpdateChecker = () => {
  useUpdateChecker();
  return null;
};

async function checkForUpdate(result: Partial<store.AppUpdate> | Error) {
  const checkStoreVersion = jest.spyOn(store, 'checkStoreVersion');
  if (result instanceof Error) checkStoreVersion.mockRejectedValue(result);
  else checkStoreVersion.mockResolvedValue({ isNeeded: true, storeUrl, ...result });
  render(
    withAppProviders(
      <AlertProvider>
        <UpdateChecker />
      </AlertProvider>,
    ),
  );
  await act(() => jest.advanceTimersByTimeAsync(1000));
  return checkStoreVersion;
}
const updateAlert = () => screen.queryByText('Update Available');

beforeEach(() => {
  jest.useFakeTimers();
  jest.restoreAllMocks();
});

test.each([
  ['the latest version', { isNeeded: false }],
  ['a store without a page for the app', { storeUrl: '' }],
  ['a store that does not respond', new Error('offline')],
])('%s shows no update alert', async (_, result) => {
  jest.spyOn(console, 'warn').mockReturnValue();
  await checkForUpdate(result);
  expect(updateAlert()).toBeNull();
});

test('the store is not asked if the version check is disabled', async () => {
  DebugFlags.checkVersion = false;
  expect(await checkForUpdate({})).not.toHaveBeenCalled();
  DebugFlags.checkVersion = true;
});

test('the update alert opens the store, and closes if the store cannot be opened', async () => {
  const user = userEvent.setup({ advanceTimers: jest.advanceTimersByTime });
  const steps: string[] = [];
  jest.spyOn(console, 'warn').mockReturnValue();
  jest.spyOn(BackHandler, 'exitApp').mockImplementation(() => void steps.push('leaves'));
  const openLink = jest.spyOn(links, 'open').mockImplementation(async (url) => void steps.push(url));
  await checkForUpdate({});
  await user.press(screen.getByRole('button', { name: 'Update' }));
  expect(steps).toEqual([storeUrl, 'leaves']);
  expect(updateAlert()).toBeTruthy();

  openLink.mockRejectedValue(new Error('Nothing opens this'));
  await user.press(screen.getByRole('button', { name: 'Update' }));
  await act(() => jest.advanceTimersByTimeAsync(1000));
  expect(steps).toHaveLength(2);
  expect(updateAlert()).toBeNull();
});
