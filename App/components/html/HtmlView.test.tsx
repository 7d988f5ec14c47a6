import { ThemeProvider } from '@react-navigation/native';
import { render, screen } from '@testing-library/react-native';
import { ZelTheme } from '@/theme/ZelTheme';
import HtmlView from './HtmlView';

jest.mock('@/platform/flags', () => ({ isRTL: true }));

test.each([
  ['Light', 'black'],
  ['Dark', 'white'],
] as const)('HTML keeps its alignment in Arabic, and its colours in light mode only: %s', (theme, color) => {
  // At time 0, the HTML renderer would log a warning, because it takes the first render for a quick re-render.
  jest.useFakeTimers().advanceTimersByTime(100);
  const html = '<p style="text-align: right; color: black">سيارة</p><p style="text-align:LEFT">Car</p>';
  render(
    <ThemeProvider value={ZelTheme[theme]}>
      <HtmlView html={html} width={300} textStyle={{ color: 'white' }} />
    </ThemeProvider>,
  );
  // React Native swaps left and right in right-to-left layouts, so the styles have to be the opposite of the HTML.
  expect(screen.getByText('سيارة')).toHaveStyle({ textAlign: 'left', color });
  expect(screen.getByText('Car')).toHaveStyle({ textAlign: 'right' });
});
