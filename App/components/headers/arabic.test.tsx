import { render, screen } from '@testing-library/react-native';
import { withAppProviders } from '@/components/testing/withAppProviders';
import type { HeaderButtonId } from '@/config/ScreenConstants';
import { HeaderIcon } from './HeaderIcon';

jest.mock('@/platform/flags', () => ({ isRTL: true }));

test.each<[HeaderButtonId, boolean]>([
  ['BACK', true],
  ['REFRESH', true],
  ['WHATSAPP', true],
  ['PHONE', false],
  ['SHARE', false],
  ['SEARCH', false],
])('the %s icon is mirrored in Arabic: %s', async (icon, isMirrored) => {
  render(withAppProviders(<HeaderIcon icon={icon} />));
  const glyph = await screen.findByText(/./, { includeHiddenElements: true });
  const mirrored = { transform: [{ scaleX: -1 }] };
  if (isMirrored) expect(glyph).toHaveStyle(mirrored);
  else expect(glyph).not.toHaveStyle(mirrored);
});
