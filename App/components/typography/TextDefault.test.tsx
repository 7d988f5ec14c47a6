import { ThemeProvider } from '@react-navigation/native';
import { render, screen } from '@testing-library/react-native';
import { ZelTheme } from '@/theme/ZelTheme';
import { TextDefault, type TextDefaultProps } from './TextDefault';

const text = 'Public beach';
const createText = (props: TextDefaultProps, theme = ZelTheme.Light) => (
  <ThemeProvider value={theme}>
    <TextDefault {...props}>{text}</TextDefault>
  </ThemeProvider>
);

test.each<[string, TextDefaultProps, object]>([
  [
    'the default style',
    {},
    { color: 'rgba(0,0,0,0.8)', fontFamily: 'Public Sans', fontSize: 17, fontWeight: 'normal' },
  ],
  [
    'if flags conflict, the last one in the table wins',
    { regular: true, small: true, rightAlign: true, bold: true, H6: true, center: true },
    { fontWeight: 'normal', fontSize: 12, textAlign: 'center' },
  ],
  [
    '`style` overrides flags and `textColor`',
    { heavy: true, textColor: { color: 'red' }, style: { color: 'blue' } },
    { color: 'blue', fontWeight: '800' },
  ],
  ['an undefined flag is ignored', { bold: undefined }, { fontWeight: 'normal' }],
])('%s', (_, props, expectedStyle) => {
  render(createText(props));
  expect(screen.getByText(text)).toHaveStyle(expectedStyle);
});

test('the colour changes with the theme', () => {
  render(createText({}));
  screen.rerender(createText({}, ZelTheme.Dark));
  expect(screen.getByText(text)).toHaveStyle({ color: 'rgba(255,255,255,0.8)' });
});
