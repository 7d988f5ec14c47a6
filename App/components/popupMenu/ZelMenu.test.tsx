import { render, screen, userEvent } from '@testing-library/react-native';
import { withAppProviders } from '@/components/testing/withAppProviders';
import { ZelMenu } from './ZelMenu';

test('the menu closes when an option is pressed, and runs its action', async () => {
  const user = userEvent.setup();
  const edit = jest.fn();
  render(withAppProviders(<ZelMenu options={[{ title: 'Edit', action: edit }, { title: 'Nothing' }]} />));
  const menuButton = screen.getByRole('button', { name: 'More options' });
  expect(screen.queryByText('Edit')).toBeNull();
  await user.press(menuButton);
  expect(menuButton).toBeExpanded();
  await user.press(screen.getByRole('menuitem', { name: 'Edit' }));
  expect(edit).toHaveBeenCalledTimes(1);
  expect(screen.queryByText('Edit')).toBeNull();

  await user.press(menuButton);
  await user.press(screen.getByText('Nothing'));
  await user.press(menuButton);
  await user.press(menuButton);
  expect(screen.queryByText('Nothing')).toBeNull();
  expect(edit).toHaveBeenCalledTimes(1);
});
