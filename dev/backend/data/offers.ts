import { OFFER_STATUS, RedemptionType } from '@rewards/config/RewardsConstants';
import { LocalizedText, type OptionRow, toLocalizedText } from '../localization';
import type { DateGenerator } from './cars';
import { offerCategories } from './categories';
import { type District, districts, isSeaside } from './districts';
import type { ColouredLabel } from './labels';
import { createPerson, type Person, phone } from './people';
import { PicturePicker, toMediaPath, toSitePictureUrl } from './pictureNames';
import { rewardsTestAccounts } from './rewardsAccounts';
import type { SeededRandom } from './seededRandom';

export interface Offer {
  offerId: number;
  status: OFFER_STATUS;
  deletedAt?: string;
  title: string;
  description: string;
  category: { id: number; name: LocalizedText };
  subCategory: { id: number; name: LocalizedText };
  offerType: { id: number; name: LocalizedText };
  isMultiItems: boolean;
  isFeatured: boolean;
  isDorar: boolean;
  price: number;
  voucherPrice: number;
  discountPrice: number;
  discountPercentage: number;
  startDate: string;
  endDate: string;
  user: { id: number; drupalUid: number };
  agency: { agencyId: number; agencyName: string; [more: string]: unknown };
  offerBranches: { id: number; branch: { id: number; name: string; locationName: LocalizedText } }[];
  images: { offerImageId: number; uri: string; styleGenerated: number }[];
  redemptionType: number;
  redemptionLimit?: number;
  subscriptionTypeId: number;
  labels: ColouredLabel[];
  [more: string]: unknown;
}

export const offerTypes: readonly OptionRow[] = [
  [1, 'Discount', 'خصم'],
  [2, 'Buy 1 Get 1', 'اشترِ واحداً واحصل على آخر'],
  [3, 'Voucher', 'قسيمة'],
  [4, 'Bundle', 'باقة'],
];

type OfferRow = readonly [
  sub: number,
  merchant: string,
  title: string,
  type: 1 | 2 | 3 | 4,
  price: number,
  percent: number,
  picture: string,
];

const offerRows: readonly OfferRow[] = [
  [211, 'Saffron House', 'Mixed grill for two with salad and juice', 1, 140, 30, 'stuffed-flatbread'],
  [211, 'Saffron House', 'Any two curries for the price of one', 2, 55, 0, 'curry-rice'],
  [211, 'Bait Al Shorba', 'وجبة عائلية لأربعة أشخاص', 4, 180, 0, 'shallow-pan-of-food'],
  [211, 'Little Napoli', 'Second pizza free', 2, 48, 0, 'pizza'],
  [211, 'Wave Sushi', 'Sushi boat with 32 pieces', 1, 190, 25, 'sushi'],
  [211, 'Burger Yard', 'Two burgers, fries and drinks', 4, 69, 0, 'hamburger'],
  [211, 'Green Plate', 'Salad bowl of your choice', 1, 42, 20, 'green-salad'],
  [212, 'Karak Corner', 'Buy one karak, get one', 2, 6, 0, 'teapot'],
  [212, 'Dune Coffee', 'Ten-cup card for flat white and latte', 3, 130, 0, 'hot-beverage'],
  [212, 'Dune Coffee', 'Breakfast for two', 1, 96, 35, 'croissant'],
  [212, 'Book & Bean', 'Cake and coffee in the afternoon', 4, 32, 0, 'shortcake'],
  [213, 'Halawa Lab', 'Kunafa for four', 1, 60, 25, 'custard'],
  [213, 'Frost', 'Family box of ice cream', 2, 45, 0, 'ice-cream'],
  [213, 'Pink Oven', 'Birthday cake with your text', 1, 220, 15, 'birthday-cake'],
  [213, 'Pink Oven', 'Twelve doughnuts, mixed', 1, 54, 20, 'doughnut'],
  [221, 'Mirror Mirror', 'Cut, wash and blow-dry', 1, 180, 40, 'scissors'],
  [221, 'Mirror Mirror', 'Manicure and pedicure', 4, 150, 0, 'nail-polish'],
  [221, 'Gent & Co.', 'Haircut and beard trim', 1, 90, 30, 'razor'],
  [222, 'Lotus Spa', '60-minute massage', 1, 320, 45, 'lotus'],
  [222, 'Lotus Spa', 'حمام مغربي كامل', 1, 260, 30, 'soap'],
  [231, 'Inland Sea Tours', 'Half-day desert safari, two seats for one', 2, 250, 0, 'two-hump-camel'],
  [231, 'Dhow Days', 'Sunset cruise with snacks', 1, 160, 25, 'sailboat'],
  [231, 'Splash Jet', '30 minutes of jet ski', 3, 200, 0, 'jetski'],
  [231, 'Paddle Pearl', 'Kayak through the mangroves', 1, 150, 20, 'canoe'],
  [232, 'Jump Town', 'Two-hour trampoline pass', 2, 75, 0, 'balloon'],
  [232, 'Strike Lanes', 'Bowling for four with shoes', 4, 160, 0, 'bowling'],
  [232, 'Wonder Wheel Park', 'Ten rides card', 3, 120, 0, 'ferris-wheel'],
  [232, 'Star Screen', 'Two cinema tickets with popcorn', 1, 110, 30, 'popcorn'],
  [241, 'Iron Room', 'Three months of gym', 1, 900, 35, 'person-lifting-weights'],
  [241, 'Aqua Club', 'Ten entries to the pool', 3, 350, 0, 'water-wave'],
  [242, 'Calm Yoga', 'First month of yoga', 1, 400, 50, 'lotus'],
  [242, 'Padel Point', 'Court for 90 minutes', 1, 180, 20, 'tennis'],
  [251, 'Shine Garage', 'Inside and outside wash', 2, 60, 0, 'soap'],
  [251, 'Shine Garage', 'Oil change with check', 1, 240, 25, 'oil-drum'],
  [252, 'Tidy Home', 'Four hours of cleaning', 1, 140, 30, 'broom'],
  [252, 'Cool Air', 'AC service for three units', 4, 210, 0, 'wrench'],
];

/** The demo merchant has so many offers that the app loads them in several pages. */
const DEMO_MERCHANT = 'Corner Kitchen';
const DISHES: readonly (readonly [title: string, price: number, picture: string])[] = [
  ['Curry with rice', 38, 'curry-rice'],
  ['Mixed grill', 95, 'stuffed-flatbread'],
  ['Family pan', 140, 'shallow-pan-of-food'],
  ['Pizza', 44, 'pizza'],
  ['Sushi box', 72, 'sushi'],
  ['Burger', 32, 'hamburger'],
  ['Salad bowl', 28, 'green-salad'],
  ['Croissants', 18, 'croissant'],
  ['Kunafa', 36, 'custard'],
  ['Ice cream', 22, 'ice-cream'],
];
const DEALS: readonly (readonly [title: string, type: OfferRow[3], percent: number])[] = [
  ['at lunch', 1, 20],
  ['for two', 2, 0],
  ['to take away', 1, 35],
  ['as a voucher', 3, 0],
  ['with a drink', 4, 0],
];
const demoMerchantRows = DEALS.flatMap(([deal, type, percent]) =>
  DISHES.map(
    ([dish, price, picture]): OfferRow => [211, DEMO_MERCHANT, `${dish} ${deal}`, type, price, percent, picture],
  ),
);
const getDishPictures = (firstPicture: string) => {
  const pictures = DISHES.map(([, , picture]) => picture);
  const start = pictures.indexOf(firstPicture);
  return [...pictures.slice(start), ...pictures.slice(0, start)].slice(0, 4).map((picture) => `${picture}/1-1`);
};

/** Offers are published, except for the last five of the demo merchant. */
const getDemoOfferStatus = (dishIndex: number) =>
  dishIndex < 45 ? OFFER_STATUS.PUBLISHED : dishIndex < 48 ? OFFER_STATUS.UNPUBLISHED : OFFER_STATUS.EXPIRED;

const LOGO_ICONS: Record<string, string> = {
  'Saffron House': 'pot-of-food',
  'Bait Al Shorba': 'steaming-bowl',
  'Little Napoli': 'tomato',
  'Wave Sushi': 'fish',
  'Burger Yard': 'hamburger',
  'Green Plate': 'herb',
  'Karak Corner': 'teapot',
  'Dune Coffee': 'hot-beverage',
  'Book & Bean': 'books',
  'Halawa Lab': 'honey-pot',
  Frost: 'snowflake',
  'Pink Oven': 'cupcake',
  'Mirror Mirror': 'mirror',
  'Gent & Co.': 'top-hat',
  'Lotus Spa': 'lotus',
  'Inland Sea Tours': 'two-hump-camel',
  'Dhow Days': 'sailboat',
  'Splash Jet': 'water-wave',
  'Paddle Pearl': 'canoe',
  'Jump Town': 'balloon',
  'Strike Lanes': 'bowling',
  'Wonder Wheel Park': 'ferris-wheel',
  'Star Screen': 'star',
  'Iron Room': 'flexed-biceps',
  'Aqua Club': 'dolphin',
  'Calm Yoga': 'leaf-fluttering-in-wind',
  'Padel Point': 'tennis',
  'Shine Garage': 'sparkles',
  'Tidy Home': 'broom',
  'Cool Air': 'snowflake',
  ...Object.fromEntries(
    Object.values(rewardsTestAccounts).flatMap(({ merchant }) => (merchant ? [[merchant, 'pot-of-food']] : [])),
  ),
};
const merchantNames = Object.keys(LOGO_ICONS);

export const makeMerchants = () =>
  merchantNames.map((name, index) =>
    createPerson(1301 + index, `merchant${index + 1}`, {
      name,
      phone: phone(300 + index),
      picture: toSitePictureUrl(`logo-${LOGO_ICONS[name]}/1-1`),
      memberFor: 400,
      company: true,
    }),
  );

export const isOnSale = ({ status, deletedAt }: Offer) => status === OFFER_STATUS.PUBLISHED && !deletedAt;

export const toAgencyRecord = (merchant: string, { mail, phone }: Person, createdAt: string) => ({
  agencyId: merchantNames.indexOf(merchant) + 1,
  agencyName: merchant,
  agencyEmail: mail,
  agencyLogoUri: toMediaPath(`logo-${LOGO_ICONS[merchant]}/1-1`),
  contactMobile: phone,
  contactWhatsapp: phone,
  createdAt,
});

/** Sea and desert trips start by the sea. All other offers are available anywhere but in industrial areas. */
const SEA_AND_DESERT = 231;
const canHostOffer = (sub: number, { area, quarter }: District) =>
  sub === SEA_AND_DESERT ? isSeaside(area[1]) : quarter !== 'yards';

const toBranch = (agencyId: number, merchant: string, { area }: District) => ({
  id: agencyId * 1000 + area[0],
  name: merchant,
  locationName: toLocalizedText(area),
});

export const getBranches = (agencyId: number, merchant: string) =>
  districts.map((place) => toBranch(agencyId, merchant, place));

const getPrices = ([, , , type, price, percent]: OfferRow) => ({
  price,
  voucherPrice: type === 3 ? Math.round(price * 0.75) : 0,
  discountPrice: type === 1 ? Math.round(price * (1 - percent / 100)) : 0,
  discountPercentage: percent,
});

const getDiscountLabels = (percent: number): ColouredLabel[] => {
  if (percent < 40) return [];
  const label = `${percent}% off`;
  return [{ label, color: '#C2410C', translation: { en: label, ar: `خصم ${percent}%` } }];
};

export function makeOffers(
  merchants: readonly Person[],
  demoMerchant: Person,
  calendar: DateGenerator,
  dice: SeededRandom,
): Offer[] {
  const gallery = new PicturePicker(dice);
  return [...offerRows, ...demoMerchantRows].map((row, index) => {
    const [sub, merchant, title, type, , percent, picture] = row;
    const isDemoMerchant = merchant === DEMO_MERCHANT;
    const offerId = 70001 + index * 3;
    const category = offerCategories.find(([, , , children]) => children.some(([child]) => child === sub))!;
    const subCategory = category[3].find(([child]) => child === sub)!;
    const agencyId = merchantNames.indexOf(merchant) + 1;
    const owner = isDemoMerchant ? demoMerchant : merchants.find(({ name }) => name === merchant)!;
    const isFeatured = dice.chance(0.35) && !isDemoMerchant;
    const images = isDemoMerchant ? getDishPictures(picture) : gallery.thing(picture, dice.whole(1, 3));
    const startedDaysAgo = dice.whole(1, 35) + (isDemoMerchant ? 40 : 0);
    const status = getDemoOfferStatus(index - offerRows.length);
    return {
      offerId,
      status,
      title,
      description:
        'Show the claim in the app before you pay. Not together with other offers. One claim for each visit.',
      termsAndConditions: 'Valid on all days but public holidays.',
      category: { id: category[0], name: new LocalizedText(category[1], category[2]) },
      subCategory: { id: subCategory[0], name: toLocalizedText(subCategory) },
      offerType: { id: type, name: toLocalizedText(offerTypes[type - 1]!) },
      isMultiItems: type === 4 && dice.chance(0.4),
      isFeatured,
      isDorar: dice.chance(0.2),
      subscriptionTypeId: 5,
      ...getPrices(row),
      redemptionType: index % 3 === 0 ? RedemptionType.LIMITED : RedemptionType.UNLIMITED,
      redemptionLimit: dice.whole(1, title.startsWith('First') ? 1 : 5),
      startDate: calendar.ago(startedDaysAgo, dice).slice(0, 10),
      endDate: calendar
        .ago(status === OFFER_STATUS.EXPIRED ? dice.whole(10, 30) : -dice.whole(10, 90), dice)
        .slice(0, 10),
      user: { id: owner.nextId, drupalUid: owner.uid },
      agency: toAgencyRecord(merchant, owner, calendar.ago(400, dice)),
      contactMobile: owner.phone,
      contactWhatsapp: owner.phone,
      offerBranches: dice
        .shuffle(districts)
        .filter((place) => canHostOffer(sub, place))
        .slice(0, dice.whole(1, 4))
        .map((place, branchIndex) => ({ id: offerId * 10 + branchIndex, branch: toBranch(agencyId, merchant, place) })),
      images: images.map((name, pictureIndex) => ({
        offerImageId: offerId * 100 + pictureIndex + 1,
        uri: toMediaPath(name),
        styleGenerated: 1,
      })),
      urls: [{ urlAlias: `/offers/${offerId}` }],
      labels: getDiscountLabels(percent),
    };
  });
}
