import { render, screen, userEvent } from '@testing-library/react-native';
import { withAppProviders } from '@/components/testing/withAppProviders';
import { ColoredButton } from './ColoredButton';
import { IconButton } from './IconButton';
import { LightButton } from './LightButton';
import { LightIconButton } from './LightIconButton';
import { LinkButton } from './LinkButton';
import { TransparentButton } from './TransparentButton';

const all = { ColoredButton, IconButton, LightButton, LightIconButton, TransparentButton };

test.each(Object.entries(all))('%s keeps its label and ignores presses while it is loading', async (_, Button) => {
  const press = jest.fn();
  render(withAppProviders(<Button title="Post" onPress={press} />));
  await userEvent.press(screen.getByRole('button', { name: 'Post' }));
  screen.rerender(withAppProviders(<Button title="Post" onPress={press} spinner />));
  expect(screen.queryByText('Post')).toBeNull();
  await userEvent.press(screen.getByRole('button', { name: 'Post', busy: true }));
  expect(press).toHaveBeenCalledTimes(1);
});

test('disabled buttons ignore presses, but the cross of a disabled chip still works', async () => {
  const [press, clear] = [jest.fn(), jest.fn()];
  render(
    withAppProviders(
      <>
        <ColoredButton title="Post" disabled onPress={press} />
        <TransparentButton title="Sign up" disabled onPress={press} />
        <LinkButton title="More" disabled onPress={press} />
        <LightButton title="Villa" disabledView showCross onPress={press} crossAction={clear} />
      </>,
    ),
  );
  for (const name of ['Post', 'Sign up', 'More', 'Villa', 'Remove Villa']) {
    await userEvent.press(screen.getByRole('button', { name }));
  }
  expect(press).not.toHaveBeenCalled();
  expect(clear).toHaveBeenCalledTimes(1);
});
