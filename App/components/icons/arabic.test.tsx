import { ThemeProvider } from '@react-navigation/native';
import { render, screen } from '@testing-library/react-native';
import { ZelTheme } from '@/theme/ZelTheme';
import { mirroredInRTL } from './mirroredInRTL';
import { VectorIcon } from './VectorIcon';

jest.mock('@/platform/flags', () => ({ isRTL: true }));

test('in Arabic, only icons with the mirrored style are mirrored', () => {
  render(
    <ThemeProvider value={ZelTheme.Light}>
      <VectorIcon name="arrow_right" style={mirroredInRTL} testID="arrow" />
      <VectorIcon name="search" testID="search" />
    </ThemeProvider>,
  );
  const getIcon = (id: string) => screen.getByTestId(id, { includeHiddenElements: true });
  expect(getIcon('arrow')).toHaveStyle({ transform: [{ scaleX: -1 }] });
  expect(getIcon('search')).not.toHaveStyle({ transform: [{ scaleX: -1 }] });
});
