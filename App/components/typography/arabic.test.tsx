import { ThemeProvider } from '@react-navigation/native';
import { render, screen } from '@testing-library/react-native';
import { ZelTheme } from '@/theme';
import { TextDefault } from './TextDefault';

jest.mock('@/platform/flags', () => ({ isRTL: true, __ANDROID__: true }));

test('Arabic on Android starts with the right-to-left mark, save where a text keeps its own direction', () => {
  const [text, title] = ['سيارات', 'BMW X5'];
  render(
    <ThemeProvider value={ZelTheme.Light}>
      <TextDefault heavy>{text}</TextDefault>
      <TextDefault forceRTL={false}>{title}</TextDefault>
    </ThemeProvider>,
  );
  expect(screen.getByText(`\u200F${text}`)).toHaveStyle({ fontFamily: 'IBM Plex Sans Arabic', fontWeight: '700' });
  expect(screen.getByText(title)).toBeTruthy();
});
