import { fireEvent, screen } from '@testing-library/react-native';
import { onScreen } from '@/components/testing/onScreen';
import { ListImagesSwiper } from './ListImagesSwiper';

jest.mock('@/platform/flags', () => ({ isRTL: true }));

test('where one reads from the right, phones start a row at its far end', () => {
  const pictures = ['1.jpg', '2.jpg', '3.jpg', '4.jpg'];
  onScreen(<ListImagesSwiper pictures={pictures} swiperWidth={165} clickAction={jest.fn()} />);
  const drawn = () => [1, 2, 3, 4].filter((place) => screen.queryByRole('button', { name: `صورة ${place}` }));
  const scrollTo = (x: number) =>
    fireEvent.scroll(screen.getAllByRole('button')[0]!, { nativeEvent: { contentOffset: { x } } });
  scrollTo(495);
  expect(drawn()).toEqual([1, 2]);
  scrollTo(0);
  expect(drawn()).toEqual([3, 4]);
});
