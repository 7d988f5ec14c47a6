import { act, fireEvent, screen, userEvent } from '@testing-library/react-native';
import { renderOnHomeScreen } from '@/components/testing/renderOnHomeScreen';
import { links } from '@/platform/links.web';
import { AuthActions } from '@/store/auth/slice';
import { registerFlashMessageHost } from '@/utils/flash';
import { AdCard, type AdCardProps } from './AdCard';
import { ListImagesSwiper } from './ListImagesSwiper';

const card = () => screen.getByRole('button');
const labels = [{ label: 'Sold', translation: { en: '', ar: 'مباع' } }, {}];

test.each<[string, AdCardProps, string, object]>([
  [
    'a property for rent',
    {
      id: 4,
      title: 'Flat',
      categoryId: 100561,
      zelNextCategory: 'properties',
      propertyCategoryId: 1,
      price: 9000,
      price_measure: 'QAR / Month',
      labels,
    },
    'SoldFlat9,000 QAR/Month',
    { id: '4', categoryId: 100561, zelNextCategory: 'properties', propertyCategoryId: 1, isDraft: false },
  ],
  [
    'a property for sale in search results',
    {
      id: 5,
      title: 'Tower',
      zelNextCategory: 'properties',
      propertyCategoryId: 4,
      readyToMove: false,
      isSearchResults: true,
      price: 0,
    },
    'TowerOff-Plan0 QAR',
    { propertyCategoryId: 4 },
  ],
  [
    'a job',
    { id: 6, type: 'job', title: 'Cook', categoryId: 1, price: 4000, employment_type: 'Full-time' },
    'CookFull-time',
    { categoryId: 900000001 },
  ],
  [
    'a draft without a price',
    {
      id: 7,
      type: 'drafts',
      title: 'Sofa',
      categoryId: 7213,
      price_visibility: 'Ask',
      price: 1,
      listingName: 'draft',
      unpublished: true,
    },
    'SofaAsk',
    { categoryId: 7213, isDraft: true, listingName: 'draft', unpublished: true },
  ],
  [
    'an offer',
    {
      id: 8,
      title: 'Lunch',
      zelNextCategory: 'rewards',
      offerType: { id: 1, name: 'Discount' },
      discountPercentage: 20,
      isMultiItems: true,
      offerBranches: [{ branch: { locationName: 'Doha' } }],
    },
    'Lunch20% DiscountMultiple ItemsDoha',
    { categoryId: 102977, zelNextCategory: 'rewards' },
  ],
  [
    'an offer in a featured row',
    {
      id: 9,
      title: 'Spa',
      categoryId: 102977,
      offerType: { id: 3, name: 'Voucher' },
      voucherPrice: 1500,
      isFeaturedRowItem: true,
    },
    'Spa1,500 QAR',
    { categoryId: 102977 },
  ],
])('the card of %s shows its details, and a double tap opens the ad once', (_, props, text, params) => {
  const { routes } = renderOnHomeScreen(<AdCard {...props} />, 'DetailedScreen');
  const button = card();
  expect(button).toHaveTextContent(text);
  fireEvent.press(button);
  fireEvent.press(button);
  expect(routes().slice(1)).toEqual([expect.objectContaining({ params: expect.objectContaining(params) })]);
});

test('an ad of a web shop opens the shop, or shows an error if that fails', async () => {
  const flashMessages: string[] = [];
  registerFlashMessageHost(({ message }) => flashMessages.push(message));
  for (const error of [[], ['Error opening URL']]) {
    const shopAd = <AdCard id={1} title="Shoes" duvazo_shop_url="shop.example/shoes" />;
    const { routes } = renderOnHomeScreen(shopAd, 'DetailedScreen');
    await userEvent.press(card());
    expect(links.opened).toEqual(['https://shop.example/shoes']);
    expect(flashMessages).toEqual(error);
    expect(routes()).toHaveLength(1);
    links.schemes.delete('https');
    screen.unmount();
  }
});

test('a card renders only the pictures next to the visible one, and only the first in low data mode', () => {
  const pictures = ['1.jpg', '2.jpg', '3.jpg', '4.jpg', '5.jpg'];
  const renderedPictures = () =>
    [1, 2, 3, 4, 5].filter((position) => screen.queryByRole('button', { name: `Picture ${position}` }));
  const { store } = renderOnHomeScreen(
    <ListImagesSwiper pictures={pictures} swiperWidth={165} clickAction={jest.fn()} />,
  );
  const scrollTo = (x: number) =>
    fireEvent.scroll(screen.getAllByRole('button')[0]!, { nativeEvent: { contentOffset: { x } } });
  expect(renderedPictures()).toEqual([1, 2]);
  scrollTo(328);
  expect(renderedPictures()).toEqual([1, 2, 3]);
  scrollTo(329);
  expect(renderedPictures()).toEqual([2, 3, 4]);
  act(() => void store.dispatch(AuthActions.switchLowData()));
  expect(renderedPictures()).toEqual([1]);
});

test('a card that fails to render leaves an empty space and does not affect the next card', () => {
  for (const channel of ['error', 'warn'] as const) jest.spyOn(console, channel).mockReturnValue();
  const malformedAd = JSON.parse('{ "title": { "en": "Flat" } }');
  renderOnHomeScreen(
    <>
      <AdCard {...malformedAd} />
      <AdCard title="Tower" />
    </>,
  );
  expect(card()).toHaveTextContent(/^Tower/);
});
