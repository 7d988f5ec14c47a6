import { ThemeProvider } from '@react-navigation/native';
import { render, screen } from '@testing-library/react-native';
import { ZelTheme } from '@/theme/ZelTheme';
import { TextDefault, type TextDefaultProps } from './TextDefault';

const text = 'Public beach';
const inTheme = (props: TextDefaultProps, theme = ZelTheme.Light) => (
  <ThemeProvider value={theme}>
    <TextDefault {...props}>{text}</TextDefault>
  </ThemeProvider>
);

test.each<[string, TextDefaultProps, object]>([
  ['plain', {}, { color: 'rgba(0,0,0,0.8)', fontFamily: 'Public Sans', fontSize: 17, fontWeight: 'normal' }],
  [
    'of several flags the last of the table wins',
    { regular: true, small: true, rightAlign: true, bold: true, H6: true, center: true },
    { fontWeight: 'normal', fontSize: 12, textAlign: 'center' },
  ],
  [
    'its own style has the last word',
    { heavy: true, textColor: { color: 'red' }, style: { color: 'blue' } },
    { color: 'blue', fontWeight: '800' },
  ],
  ['a flag left undefined is not given', { bold: undefined }, { fontWeight: 'normal' }],
])('%s', (_, props, look) => {
  render(inTheme(props));
  expect(screen.getByText(text)).toHaveStyle(look);
});

test('the look follows the theme while the app runs', () => {
  render(inTheme({}));
  screen.rerender(inTheme({}, ZelTheme.Dark));
  expect(screen.getByText(text)).toHaveStyle({ color: 'rgba(255,255,255,0.8)' });
});
