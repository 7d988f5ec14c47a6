import { ThemeProvider } from '@react-navigation/native';
import { render, screen } from '@testing-library/react-native';
import { ZelTheme } from '@/theme/ZelTheme';
import HtmlView from './HtmlView';

jest.mock('@/platform/flags', () => ({ isRTL: true }));

test.each([
  ['Light', 'black'],
  ['Dark', 'white'],
] as const)('a text that was written for a white page can be read, on its own side: %s', (theme, color) => {
  // The HTML renderer takes a first drawing in the first moments of the clock for a second one.
  jest.useFakeTimers().advanceTimersByTime(100);
  const html = '<p style="text-align: right; color: black">سيارة</p><p style="text-align:LEFT">Car</p>';
  render(
    <ThemeProvider value={ZelTheme[theme]}>
      <HtmlView html={html} width={300} textStyle={{ color: 'white' }} />
    </ThemeProvider>,
  );
  // React Native turns the sides round in an Arabic app.
  expect(screen.getByText('سيارة')).toHaveStyle({ textAlign: 'left', color });
  expect(screen.getByText('Car')).toHaveStyle({ textAlign: 'right' });
});
