import { act, render, screen, userEvent } from '@testing-library/react-native';
import { withAppProviders } from '@/components/testing/withAppProviders';
import { network } from '@/platform/network.web';
import { EmptyView } from './EmptyView';

test('a failed load is retried on tap, and as soon as the network is back', async () => {
  const retry = jest.fn();
  render(withAppProviders(<EmptyView text="No favourites" error="No connection" onRetry={retry} />));
  expect(screen.queryByText('No favourites')).toBeNull();
  await userEvent.press(screen.getByRole('button', { name: 'Try again' }));
  expect(retry).toHaveBeenCalledTimes(1);
  act(() => {
    network.set(false);
    network.set(true);
  });
  expect(retry).toHaveBeenCalledTimes(2);
});
