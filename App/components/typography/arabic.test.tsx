import { ThemeProvider } from '@react-navigation/native';
import { render, screen } from '@testing-library/react-native';
import { Platform } from 'react-native';
import { ZelTheme } from '@/theme/ZelTheme';
import { TextDefault } from './TextDefault';

jest.mock('@/platform/flags', () => ({ isRTL: true }));

test("Arabic on Android starts with the right-to-left mark; users' words run as their letters do, on the reading side", () => {
  jest.replaceProperty(Platform, 'OS', 'android');
  const [text, title] = ['سيارات', 'BMW X5 (2024)'];
  render(
    <ThemeProvider value={ZelTheme.Light}>
      <TextDefault heavy>{text}</TextDefault>
      <TextDefault forceRTL={false}>{title}</TextDefault>
    </ThemeProvider>,
  );
  expect(screen.getByText(`\u200F${text}`)).toHaveStyle({ fontFamily: 'IBM Plex Sans Arabic', fontWeight: '700' });
  expect(screen.getByText(title)).toHaveStyle({ writingDirection: 'auto', textAlign: 'left' });
});

test('the dots of "سي" have room in the box of their text, and nothing below it moves', () => {
  render(
    <ThemeProvider value={ZelTheme.Light}>
      <TextDefault style={{ fontSize: 20, marginVertical: 8 }}>الملف الشخصي</TextDefault>
    </ThemeProvider>,
  );
  expect(screen.getByText(/الشخصي/)).toHaveStyle({ paddingBottom: 2, marginBottom: 6 });
});
