import { render, screen } from '@testing-library/react-native';
import { withAppProviders } from '@/components/testing/withAppProviders';
import { StarRating } from './StarRating';

test.each([
  [2, 2],
  [3.5, 4],
])('a rating of %d has %d full stars', async (rating, fullStars) => {
  render(withAppProviders(<StarRating rating={rating} starSize={20} />));
  const icons = await screen.findAllByText(/./, { includeHiddenElements: true });
  const glyphs = icons.map(({ children }) => children.join(''));
  const [full] = glyphs;
  expect(glyphs.map((glyph) => glyph === full)).toEqual([1, 2, 3, 4, 5].map((star) => star <= fullStars));
});
