import { OFFER_STATUS, OfferType, RedemptionType } from '@rewards/config/RewardsConstants';
import {
  isArabic,
  LocalizedText,
  type NamedOption,
  type OptionRow,
  toLocalizedText,
  toNamedOption,
  toOptionRows,
} from '../localization';
import { offerCategories } from './categories';
import { type District, districts, isSeaside } from './districts';
import type { ColouredLabel } from './labels';
import { createPerson, type Person, phone } from './people';
import { PicturePicker, toMediaPath, toSitePictureUrl } from './pictureNames';
import { rewardsTestAccounts } from './rewardsAccounts';
import type { DemoRandom } from './seededRandom';

export interface Offer {
  offerId: number;
  status: OFFER_STATUS;
  deletedAt?: string;
  title: string;
  category: NamedOption;
  subCategory: NamedOption;
  offerType: NamedOption;
  isFeatured: boolean;
  isDorar: boolean;
  startDate: string;
  endDate: string;
  user: { id: number; drupalUid: number };
  agency: { agencyId: number; agencyName: string; [more: string]: unknown };
  offerBranches: { id: number; branch: { id: number } }[];
  images: { offerImageId: number; uri: string }[];
  redemptionLimit?: number;
  labels: ColouredLabel[];
  [more: string]: unknown;
}

const { DISCOUNT, B1G1, VOUCHER, BUNDLE } = OfferType;

export const offerTypes: readonly OptionRow[] = toOptionRows(
  ['Discount', 'خصم'],
  ['Buy 1 Get 1', 'اشترِ واحداً واحصل على آخر'],
  ['Voucher', 'قسيمة'],
  ['Bundle', 'باقة'],
);

/** Whether merchants can pay for a single offer of this type. All other types need a yearly plan. */
export const isDorarOfferType = (typeId: number) => typeId === VOUCHER || typeId === BUNDLE;

/** The description of an offer in English and Arabic, by its sub-category. Merchants write in one language only. */
const descriptions: readonly OptionRow[] = [
  [211, 'Made to order from fresh ingredients.', 'يُحضَّر الطعام عند الطلب من مكونات طازجة.'],
  [
    212,
    'Freshly made all day. Sit inside or on the terrace.',
    'كل شيء طازج طوال اليوم، والجلسات في الداخل أو على الشرفة.',
  ],
  [213, 'Made in our own kitchen. Box included.', 'من صنع مطبخنا، والعلبة مجانية.'],
  [221, 'Please book a day ahead. We take our time for you.', 'يرجى الحجز قبل يوم، ونعتني بك من دون استعجال.'],
  [222, 'Towels, tea and a quiet room are included.', 'المناشف والشاي وغرفة هادئة ضمن السعر.'],
  [
    231,
    'With a guide, water and safety gear. Trips depend on the weather.',
    'مع مرشد وماء ومعدات السلامة، والرحلات حسب الطقس.',
  ],
  [232, 'Fun for all ages. There is a café for those who wait.', 'متعة لكل الأعمار، ومقهى لمن ينتظر.'],
  [241, 'Lockers, showers and parking are included.', 'الخزائن والحمامات والمواقف ضمن السعر.'],
  [242, 'Beginners are welcome, and we lend you what you need.', 'نرحب بالمبتدئين ونوفر لهم المعدات.'],
  [251, 'Wait with a coffee, it takes less than an hour.', 'انتظر مع فنجان قهوة، فالعمل يستغرق أقل من ساعة.'],
  [252, 'We come to your home and bring all materials.', 'نأتي إلى منزلك ومعنا كل المواد.'],
];

const terms = new LocalizedText(
  'Show the claim in the app before you pay. One claim for each visit, and none on public holidays.',
  'أظهر العرض في التطبيق قبل الدفع. مرة واحدة لكل زيارة، ولا يسري في العطل الرسمية.',
);

type OfferRow = readonly [
  sub: number,
  title: string,
  type: (typeof OfferType)[keyof typeof OfferType],
  price: number,
  discountPercentage: number,
  picture: string,
];

/** The demo merchant has so many offers that the app loads them in several pages. */
const DEMO_MERCHANT = 'Corner Kitchen';
const DISHES: readonly [title: string, price: number, picture: string][] = [
  ['Curry with rice', 38, 'curry-rice'],
  ['Shawarma', 24, 'stuffed-flatbread'],
  ['Family pan', 140, 'shallow-pan-of-food'],
  ['Pizza', 44, 'pizza'],
  ['Sushi box', 72, 'sushi'],
  ['Burger', 32, 'hamburger'],
  ['Salad bowl', 28, 'green-salad'],
  ['Croissants', 18, 'croissant'],
  ['Strawberry cake', 36, 'shortcake'],
  ['Ice cream', 22, 'ice-cream'],
];
const DEALS: readonly [title: string, type: OfferRow[2], discount: number][] = [
  ['at lunch', DISCOUNT, 20],
  ['for two', B1G1, 0],
  ['to take away', DISCOUNT, 35],
  ['as a voucher', VOUCHER, 0],
  ['with a drink', BUNDLE, 0],
];
const RESTAURANTS = 211;
const demoMerchantOffers = DEALS.flatMap(([deal, type, discount]) =>
  DISHES.map(([dish, price, picture]): OfferRow => [RESTAURANTS, `${dish} ${deal}`, type, price, discount, picture]),
);

/** The offer form asks for this number of pictures. */
const PICTURES_PER_OFFER = 4;

/** The pictures of each dish: two views of each variant. */
const DISH_VIEWS = ['1-1', '1-2', '2-1', '2-2'];

/** Returns the pictures of the demo merchant's offer. Each deal for a dish begins with another picture. */
function getDishPictures(dishPicture: string, offerIndex: number) {
  const dealIndex = Math.floor(offerIndex / DISHES.length);
  const start = dealIndex % DISH_VIEWS.length;
  return [...DISH_VIEWS.slice(start), ...DISH_VIEWS.slice(0, start)].map((view) => `${dishPicture}/${view}`);
}

/** The demo merchant's last five offers aren't published, so that he has offers in each state. */
function getDemoOfferStatus(offerIndex: number) {
  const offersAfter = demoMerchantOffers.length - 1 - offerIndex;
  if (offersAfter < 2) return OFFER_STATUS.EXPIRED;
  return offersAfter < 5 ? OFFER_STATUS.UNPUBLISHED : OFFER_STATUS.PUBLISHED;
}

/** The logo of each merchant, followed by the offers. */
const merchantRows: Record<string, readonly [logo: string, ...offers: OfferRow[]]> = {
  'Saffron House': [
    'pot-of-food',
    [211, 'Shawarma for two with salad and juice', DISCOUNT, 60, 30, 'stuffed-flatbread'],
    [211, 'Any two curries for the price of one', B1G1, 55, 0, 'curry-rice'],
  ],
  'Bait Al Shorba': ['steaming-bowl', [211, 'وجبة عائلية لأربعة أشخاص', BUNDLE, 180, 0, 'shallow-pan-of-food']],
  'Little Napoli': ['tomato', [211, 'Second pizza free', B1G1, 48, 0, 'pizza']],
  'Wave Sushi': ['fish', [211, 'Sushi boat with 32 pieces', DISCOUNT, 190, 25, 'sushi']],
  'Burger Yard': ['hamburger', [211, 'Two burgers, fries and drinks', BUNDLE, 69, 0, 'hamburger']],
  'Green Plate': ['herb', [211, 'Salad bowl of your choice', DISCOUNT, 42, 20, 'green-salad']],
  'Karak Corner': ['teapot', [212, 'Buy one karak, get one', B1G1, 6, 0, 'teapot']],
  'Dune Coffee': [
    'hot-beverage',
    [212, 'Ten-cup card for flat white and latte', VOUCHER, 130, 0, 'hot-beverage'],
    [212, 'Breakfast for two', DISCOUNT, 96, 35, 'croissant'],
  ],
  'Book & Bean': ['books', [212, 'Cake and coffee in the afternoon', BUNDLE, 32, 0, 'shortcake']],
  'Halawa Lab': ['honey-pot', [213, 'Strawberry cake for four', DISCOUNT, 60, 25, 'shortcake']],
  Frost: ['snowflake', [213, 'Family box of ice cream', B1G1, 45, 0, 'ice-cream']],
  'Pink Oven': [
    'cupcake',
    [213, 'Birthday cake with your text', DISCOUNT, 220, 15, 'birthday-cake'],
    [213, 'Twelve doughnuts, mixed', DISCOUNT, 54, 20, 'doughnut'],
  ],
  'Mirror Mirror': [
    'mirror',
    [221, 'Cut, wash and blow-dry', DISCOUNT, 180, 40, 'scissors'],
    [221, 'Manicure and pedicure', BUNDLE, 150, 0, 'nail-polish'],
  ],
  'Gent & Co.': ['top-hat', [221, 'Haircut and beard trim', DISCOUNT, 90, 30, 'razor']],
  'Lotus Spa': [
    'lotus',
    [222, '60-minute massage', DISCOUNT, 320, 45, 'lotus'],
    [222, 'حمام مغربي كامل', DISCOUNT, 260, 30, 'soap'],
  ],
  'Inland Sea Tours': ['camel', [231, 'Half-day desert safari, two seats for one', B1G1, 250, 0, 'camel']],
  'Dhow Days': ['sailboat', [231, 'Sunset cruise with snacks', DISCOUNT, 160, 25, 'sailboat']],
  'Splash Jet': ['water-wave', [231, '30 minutes of jet ski', VOUCHER, 200, 0, 'jetski']],
  'Paddle Pearl': ['canoe', [231, 'Kayak through the mangroves', DISCOUNT, 150, 20, 'canoe']],
  'Jump Town': ['balloon', [232, 'Two-hour trampoline pass', B1G1, 75, 0, 'balloon']],
  'Strike Lanes': ['bowling', [232, 'Bowling for four with shoes', BUNDLE, 160, 0, 'bowling']],
  'Wonder Wheel Park': ['ferris-wheel', [232, 'Ten rides card', VOUCHER, 120, 0, 'ferris-wheel']],
  'Star Screen': ['star', [232, 'Two cinema tickets with popcorn', DISCOUNT, 110, 30, 'popcorn']],
  'Iron Room': ['flexed-biceps', [241, 'Three months of gym', DISCOUNT, 900, 35, 'person-lifting-weights']],
  'Aqua Club': ['dolphin', [241, 'Ten entries to the pool', VOUCHER, 350, 0, 'water-wave']],
  'Calm Yoga': ['leaf-fluttering-in-wind', [242, 'First month of yoga', DISCOUNT, 400, 50, 'lotus']],
  'Padel Point': ['tennis', [242, 'Court for 90 minutes', DISCOUNT, 180, 20, 'tennis']],
  'Shine Garage': [
    'sparkles',
    [251, 'Inside and outside wash', B1G1, 60, 0, 'soap'],
    [251, 'Oil change with check', DISCOUNT, 240, 25, 'oil-drum'],
  ],
  'Tidy Home': ['broom', [252, 'Four hours of cleaning', DISCOUNT, 140, 30, 'broom']],
  'Cool Air': ['snowflake', [252, 'AC service for three units', BUNDLE, 210, 0, 'wrench']],
};

/** The merchants of the test accounts. Only the demo merchant has offers. */
for (const { merchant } of Object.values(rewardsTestAccounts)) {
  if (merchant) merchantRows[merchant] = ['pot-of-food', ...(merchant === DEMO_MERCHANT ? demoMerchantOffers : [])];
}

const merchantNames = Object.keys(merchantRows);
const getAgencyId = (merchant: string) => merchantNames.indexOf(merchant) + 1;

function getLogoPicture(merchant: string) {
  const [logo] = merchantRows[merchant]!;
  return `logo-${logo}/1-1`;
}

export const makeMerchants = () =>
  merchantNames.map((name, index) =>
    createPerson(1301 + index, `merchant${index + 1}`, {
      name,
      phone: phone(300 + index),
      whatsApp: phone(500 + index),
      picture: toSitePictureUrl(getLogoPicture(name)),
      accountAgeDays: 400,
      company: true,
    }),
  );

export const isOnSale = ({ status, deletedAt }: Offer) => status === OFFER_STATUS.PUBLISHED && !deletedAt;

export const toAgencyRecord = (merchant: string, { mail, phone, whatsApp = phone }: Person, createdAt: string) => ({
  agencyId: getAgencyId(merchant),
  agencyName: merchant,
  agencyEmail: mail,
  agencyLogoUri: toMediaPath(getLogoPicture(merchant)),
  contactMobile: phone,
  contactWhatsapp: whatsApp,
  createdAt,
});

/** Sea and desert trips start by the sea. All other offers are available anywhere but in industrial areas. */
const SEA_AND_DESERT = 231;
const canHostOffer = (sub: number, { area: [, areaName], quarter }: District) =>
  sub === SEA_AND_DESERT ? isSeaside(areaName) : quarter !== 'yards';

/** A merchant has one branch in each district. The last three digits of its id are the district's id. */
const getBranchId = (agencyId: number, districtId: number) => agencyId * 1000 + districtId;
export const getDistrictIdOfBranch = (branchId: number) => branchId % 1000;

const toBranch = (agencyId: number, merchant: string, { area }: District) => ({
  id: getBranchId(agencyId, area[0]),
  name: merchant,
  locationName: toLocalizedText(area),
});

export const getBranches = (agencyId: number, merchant: string) =>
  districts.map((district) => toBranch(agencyId, merchant, district));

/** Only large discounts get a label on the offer's picture. */
function getDiscountLabels(discount: number): ColouredLabel[] {
  if (discount < 40) return [];
  const label = `${discount}% off`;
  return [{ label, color: '#C2410C', translation: { en: label, ar: `خصم ${discount}%` } }];
}

/** Finds the rows of a sub-category and of the category that it belongs to. */
function findOfferCategories(sub: number): [category: OptionRow, subCategory: OptionRow] {
  for (const [category, ...subCategories] of offerCategories) {
    const subCategory = subCategories.find(([id]) => id === sub);
    if (subCategory) return [category, subCategory];
  }
  throw new Error(`No offer category: ${sub}`);
}

export function makeOffers(merchants: readonly Person[], demoMerchant: Person, dice: DemoRandom): Offer[] {
  const gallery = new PicturePicker(dice);
  const rows = Object.entries(merchantRows).flatMap(([merchant, [_logo, ...offerRows]]) =>
    offerRows.map((offerRow) => ({ merchant, offerRow })),
  );
  /** Some pictures of one variant, and the rest of the next one. */
  const pickPictures = (picture: string) => {
    const count = dice.integer(1, PICTURES_PER_OFFER - 1);
    return [...gallery.thing(picture, count), ...gallery.thing(picture, PICTURES_PER_OFFER - count)];
  };
  return rows.map(({ merchant, offerRow }, index) => {
    const [sub, title, type, price, discount, picture] = offerRow;
    const language = isArabic(title) ? 'ar' : 'en';
    const isDemoMerchant = merchant === DEMO_MERCHANT;
    const offerId = 70001 + index * 3;
    const [category, subCategory] = findOfferCategories(sub);
    const agencyId = getAgencyId(merchant);
    const owner = isDemoMerchant ? demoMerchant : merchants.find(({ name }) => name === merchant)!;
    const isFeatured = dice.chance(0.35) && !isDemoMerchant;
    const demoOfferIndex = demoMerchantOffers.indexOf(offerRow);
    const images = isDemoMerchant ? getDishPictures(picture, demoOfferIndex) : pickPictures(picture);
    const startedDaysAgo = dice.integer(1, 35) + (isDemoMerchant ? 40 : 0);
    const status = isDemoMerchant ? getDemoOfferStatus(demoOfferIndex) : OFFER_STATUS.PUBLISHED;
    if (type === BUNDLE) dice.skip();
    return {
      offerId,
      status,
      title,
      description: toLocalizedText(descriptions.find(([id]) => id === sub)!).in(language),
      termsAndConditions: terms.in(language),
      category: toNamedOption(category),
      subCategory: toNamedOption(subCategory),
      offerType: toNamedOption(offerTypes.find(([id]) => id === type)!),
      isMultiItems: false,
      isFeatured,
      isDorar: dice.chance(0.2),
      subscriptionTypeId: 5,
      price,
      voucherPrice: type === VOUCHER ? Math.round(price * 0.75) : 0,
      discountPrice: type === DISCOUNT ? Math.round(price * (1 - discount / 100)) : 0,
      discountPercentage: discount,
      redemptionType: index % 3 === 0 ? RedemptionType.LIMITED : RedemptionType.UNLIMITED,
      redemptionLimit: dice.integer(1, title.startsWith('First') ? 1 : 5),
      startDate: dice.ago(startedDaysAgo).slice(0, 10),
      endDate: dice.ago(status === OFFER_STATUS.EXPIRED ? dice.integer(10, 30) : -dice.integer(10, 90)).slice(0, 10),
      user: { id: owner.zelNextId, drupalUid: owner.uid },
      agency: toAgencyRecord(merchant, owner, dice.ago(400)),
      contactMobile: owner.phone,
      contactWhatsapp: owner.whatsApp ?? owner.phone,
      offerBranches: dice
        .shuffle(districts)
        .filter((district) => canHostOffer(sub, district))
        .slice(0, dice.integer(1, 4))
        .map((district, branchIndex) => ({
          id: offerId * 10 + branchIndex,
          branch: toBranch(agencyId, merchant, district),
        })),
      images: images.map((name, pictureIndex) => ({
        offerImageId: offerId * 100 + pictureIndex + 1,
        uri: toMediaPath(name),
        styleGenerated: 1,
      })),
      urls: [{ urlAlias: `/offers/${offerId}` }],
      labels: getDiscountLabels(discount),
    };
  });
}
