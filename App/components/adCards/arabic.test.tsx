import { fireEvent, screen } from '@testing-library/react-native';
import { renderOnHomeScreen } from '@/components/testing/renderOnHomeScreen';
import { ListImagesSwiper } from './ListImagesSwiper';

jest.mock('@/platform/flags', () => ({ isRTL: true }));

test('in Arabic, the first picture is at the right end of the row', () => {
  const pictures = ['1.jpg', '2.jpg', '3.jpg', '4.jpg'];
  renderOnHomeScreen(<ListImagesSwiper pictures={pictures} swiperWidth={165} clickAction={jest.fn()} />);
  const renderedPictures = () =>
    [1, 2, 3, 4].filter((position) => screen.queryByRole('button', { name: `صورة ${position}` }));
  const scrollTo = (x: number) =>
    fireEvent.scroll(screen.getAllByRole('button')[0]!, { nativeEvent: { contentOffset: { x } } });
  scrollTo(495);
  expect(renderedPictures()).toEqual([1, 2]);
  scrollTo(0);
  expect(renderedPictures()).toEqual([3, 4]);
});
