import { ThemeProvider } from '@react-navigation/native';
import { render, screen } from '@testing-library/react-native';
import { ZelTheme } from '@/theme/ZelTheme';
import { mirrored } from './mirrored';
import { VectorIcon } from './VectorIcon';

jest.mock('@/platform/flags', () => ({ isRTL: true }));

test('Arabic turns over the glyphs that ask for it, and no other', () => {
  render(
    <ThemeProvider value={ZelTheme.Light}>
      <VectorIcon name="arrow_right" style={mirrored} testID="arrow" />
      <VectorIcon name="search" testID="search" />
    </ThemeProvider>,
  );
  const styleOf = (id: string) => screen.getByTestId(id, { includeHiddenElements: true });
  expect(styleOf('arrow')).toHaveStyle({ transform: [{ scaleX: -1 }] });
  expect(styleOf('search')).not.toHaveStyle({ transform: [{ scaleX: -1 }] });
});
