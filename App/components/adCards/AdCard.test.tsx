import { act, fireEvent, screen, userEvent } from '@testing-library/react-native';
import { onScreen } from '@/components/testing/onScreen';
import { links } from '@/platform/links.web';
import { AuthActions } from '@/store/auth/slice';
import { hostFlashMessages } from '@/utils/flash';
import { AdCard, type AdCardProps } from './AdCard';
import { ListImagesSwiper } from './ListImagesSwiper';

const card = () => screen.getByRole('button');
const labels = [{ label: 'Sold', translation: { en: '', ar: 'مباع' } }, {}];

test.each<[string, AdCardProps, string, object]>([
  [
    'a home for rent',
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
    'a home for sale among search results',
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
    { id: 7, type: 'drafts', title: 'Sofa', categoryId: 7213, price_visibility: 'Ask', price: 1, listingName: 'draft' },
    'SofaAsk',
    { categoryId: 7213, isDraft: true, listingName: 'draft' },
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
    'an offer of a row',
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
])('%s says what it is, and opens once', (_, props, text, params) => {
  const { routes } = onScreen(<AdCard {...props} />, 'DetailedScreen');
  const button = card();
  expect(button).toHaveTextContent(text);
  fireEvent.press(button);
  fireEvent.press(button);
  expect(routes().slice(1)).toEqual([expect.objectContaining({ params: expect.objectContaining(params) })]);
});

test('an ad of a shop opens the shop, or says that it cannot', async () => {
  const said: string[] = [];
  hostFlashMessages(({ message }) => said.push(message));
  for (const error of [[], ['Error opening URL']]) {
    const shoes = <AdCard id={1} title="Shoes" duvazo_shop_url="shop.example/shoes" />;
    const { routes } = onScreen(shoes, 'DetailedScreen');
    await userEvent.press(card());
    expect(links.opened).toEqual(['https://shop.example/shoes']);
    expect(said).toEqual(error);
    expect(routes()).toHaveLength(1);
    links.schemes.delete('https');
    screen.unmount();
  }
});

test('pictures are drawn as the user comes near them; users who save data get the first', () => {
  const pictures = ['1.jpg', '2.jpg', '3.jpg', '4.jpg', '5.jpg'];
  const drawn = () => [1, 2, 3, 4, 5].filter((place) => screen.queryByRole('button', { name: `Picture ${place}` }));
  const { store } = onScreen(<ListImagesSwiper pictures={pictures} swiperWidth={165} clickAction={jest.fn()} />);
  const scrollTo = (x: number) =>
    fireEvent.scroll(screen.getAllByRole('button')[0]!, { nativeEvent: { contentOffset: { x } } });
  expect(drawn()).toEqual([1, 2]);
  scrollTo(328);
  expect(drawn()).toEqual([1, 2, 3]);
  scrollTo(329);
  expect(drawn()).toEqual([2, 3, 4]);
  act(() => void store.dispatch(AuthActions.switchLowData()));
  expect(drawn()).toEqual([1]);
});

test('a card that cannot be drawn leaves a gap', () => {
  for (const channel of ['error', 'warn'] as const) jest.spyOn(console, channel).mockReturnValue();
  const damaged = JSON.parse('{ "title": { "en": "Flat" } }');
  onScreen(
    <>
      <AdCard {...damaged} />
      <AdCard title="Tower" />
    </>,
  );
  expect(card()).toHaveTextContent(/^Tower/);
});
