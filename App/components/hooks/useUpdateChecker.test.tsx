import { act, render, screen, userEvent } from '@testing-library/react-native';
import { BackHandler } from 'react-native';
import { AlertProvider } from '@/components/alert/AlertProvider';
import { inKit } from '@/components/testing/inKit';
import { DebugFlags } from '@/config/DebugFlags';
import { links } from '@/platform/links';
import * as store from '@/platform/storeVersion';
import { useUpdateChecker } from './useUpdateChecker';

const page = 'https://store.example/zellora';

const Checked = () => {
  useUpdateChecker();
  return null;
};

async function start(answer: Partial<store.StoreVersion> | Error) {
  const ask = jest.spyOn(store, 'checkStoreVersion');
  if (answer instanceof Error) ask.mockRejectedValue(answer);
  else ask.mockResolvedValue({ isNeeded: true, storeUrl: page, ...answer });
  render(
    inKit(
      <AlertProvider>
        <Checked />
      </AlertProvider>,
    ),
  );
  await act(() => jest.advanceTimersByTimeAsync(1000));
  return ask;
}
const notice = () => screen.queryByText('Update Available');

beforeEach(() => {
  jest.useFakeTimers();
  jest.restoreAllMocks();
});

test.each([
  ['the newest version', { isNeeded: false }],
  ['a store without a page of the app', { storeUrl: '' }],
  ['a store that does not answer', new Error('offline')],
])('%s shows nothing', async (_, answer) => {
  jest.spyOn(console, 'warn').mockReturnValue();
  await start(answer);
  expect(notice()).toBeNull();
});

test('switched off, it asks nobody', async () => {
  DebugFlags.checkVersion = false;
  expect(await start({})).not.toHaveBeenCalled();
  DebugFlags.checkVersion = true;
});

test('a newer version leads to the store, and locks nobody out', async () => {
  const user = userEvent.setup({ advanceTimers: jest.advanceTimersByTime });
  const steps: string[] = [];
  jest.spyOn(console, 'warn').mockReturnValue();
  jest.spyOn(BackHandler, 'exitApp').mockImplementation(() => void steps.push('leaves'));
  const opens = jest.spyOn(links, 'open').mockImplementation(async (url) => void steps.push(url));
  await start({});
  await user.press(screen.getByRole('button', { name: 'Update' }));
  expect(steps).toEqual([page, 'leaves']);
  expect(notice()).toBeTruthy();

  opens.mockRejectedValue(new Error('Nothing opens this'));
  await user.press(screen.getByRole('button', { name: 'Update' }));
  await act(() => jest.advanceTimersByTimeAsync(1000));
  expect(steps).toHaveLength(2);
  expect(notice()).toBeNull();
});
