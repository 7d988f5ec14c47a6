import { act, render, screen, userEvent } from '@testing-library/react-native';
import { withAppProviders } from '@/components/testing/withAppProviders';
import { network } from '@/platform/network.web';
import { EmptyView } from './EmptyView';
import { ListFooter } from './ListFooter';

const retry = jest.fn();

test.each([
  ['first', <EmptyView key="" text="No favourites" error="No connection" onRetry={retry} />],
  ['next', <ListFooter key="" failed retry={retry} />],
])('after a failure, the %s page is loaded again on tap, and as soon as the network is back', async (_, view) => {
  retry.mockClear();
  render(withAppProviders(view));
  expect(screen.queryByText('No favourites')).toBeNull();
  await userEvent.press(screen.getByRole('button', { name: 'Try again' }));
  expect(retry).toHaveBeenCalledTimes(1);
  act(() => {
    network.set(false);
    network.set(true);
  });
  expect(retry).toHaveBeenCalledTimes(2);
});
