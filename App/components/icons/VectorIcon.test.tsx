import { ThemeProvider } from '@react-navigation/native';
import { render, screen } from '@testing-library/react-native';
import { CUSTOM_FLASH } from '@/config/ScreenConstants';
import { ZelTheme } from '@/theme/ZelTheme';
import { VectorIcon, VectorIconFnc, type VectorIconProps } from './VectorIcon';

const glyph = () => screen.findByText(/./, { includeHiddenElements: true });

test.each<[VectorIconProps, string, string]>([
  [{ name: 'close' }, 'ZelIcomoon', '#FF7F38'],
  [{ name: 'share', iconType: 'FeatherIcons', color: 'red' }, 'feather', 'red'],
  [{ name: 'close', iconType: 'none of the sets' }, 'ZelIcomoon', '#FF7F38'],
])('the icon %j uses the font %s', async (icon, fontFamily, color) => {
  render(
    <ThemeProvider value={ZelTheme.Light}>
      <VectorIcon {...icon} />
    </ThemeProvider>,
  );
  expect(await glyph()).toHaveStyle({ fontFamily, color });
});

test('the icon of a success message exists in its icon font', async () => {
  render(<ThemeProvider value={ZelTheme.Light}>{VectorIconFnc(CUSTOM_FLASH.success.iconProps)}</ThemeProvider>);
  expect(await glyph()).not.toHaveTextContent('?');
});
