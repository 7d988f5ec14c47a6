import { ThemeProvider } from '@react-navigation/native';
import { render, screen } from '@testing-library/react-native';
import { Platform } from 'react-native';
import { ZelTheme } from '@/theme/ZelTheme';
import { TextDefault } from './TextDefault';

jest.mock('@/platform/flags', () => ({ isRTL: true }));

test('Arabic texts on Android start with a right-to-left mark; texts by users get their direction from their letters', () => {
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

test('the dots of "سي" are not cut off, and the content below the text does not move', () => {
  render(
    <ThemeProvider value={ZelTheme.Light}>
      <TextDefault style={{ fontSize: 20, marginVertical: 8 }}>الملف الشخصي</TextDefault>
    </ThemeProvider>,
  );
  expect(screen.getByText(/الشخصي/)).toHaveStyle({ paddingBottom: 2, marginBottom: 6 });
});
