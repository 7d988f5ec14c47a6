import { render, screen, userEvent } from '@testing-library/react-native';
import { withAppProviders } from '@/components/testing/withAppProviders';
import { ClickableImage } from './ClickableImage';
import { PreviewImage } from './PreviewImage';

test.each([
  [{ imgSource: 'https://zellora.example/car.jpg' }, 'cover'],
  [{ imgSource: 'https://zellora.example/logo.jpg', employmentType: 'Full time' }, 'contain'],
  [{ imgSource: 'https://zellora.example/car.jpg', imageSizeContain: true }, 'contain'],
  [{}, 'contain'],
])('an image with %j has the fit %s', async (props, contentFit) => {
  const open = jest.fn();
  render(withAppProviders(<ClickableImage {...props} clickAction={open} />));
  const picture = screen.getByRole('button', { name: 'Picture' });
  expect(picture.findByProps({ contentFit })).toBeTruthy();
  await userEvent.setup().press(picture);
  expect(open).toHaveBeenCalled();
});

test('a preview image can be opened and removed, unless it is disabled', async () => {
  const user = userEvent.setup();
  const [open, remove] = [jest.fn(), jest.fn()];
  const preview = (disabled: boolean) =>
    withAppProviders(<PreviewImage isCover imageRemove={remove} btnProps={{ onPress: open, disabled }} />);
  render(preview(false));
  expect(screen.getByText('Cover Photo')).toBeTruthy();
  await user.press(screen.getByRole('button', { name: 'Picture, Cover Photo' }));
  expect(open).toHaveBeenCalledTimes(1);
  await user.press(screen.getByRole('button', { name: 'Remove Picture, Cover Photo' }));
  expect(remove).toHaveBeenCalledTimes(1);
  expect(open).toHaveBeenCalledTimes(1);

  screen.rerender(preview(true));
  expect(screen.getAllByRole('button')).toHaveLength(1);
  await user.press(screen.getByRole('button'));
  expect(open).toHaveBeenCalledTimes(1);
});
