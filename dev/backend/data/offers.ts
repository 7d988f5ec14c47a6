import { type OptionRow, Words, words } from '../words';
import type { Calendar } from './cars';
import { offerCategories } from './categories';
import type { Dice } from './dice';
import { Gallery, stored } from './gallery';
import { type Label, labels } from './labels';
import type { Person } from './people';
import { places } from './places';

export interface Offer {
  offerId: number;
  title: string;
  description: string;
  category: { id: number; name: Words };
  subCategory: { id: number; name: Words };
  offerType: { id: number; name: Words };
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
  offerBranches: { id: number; branch: { id: number; name: string; locationName: Words } }[];
  images: { offerImageId: number; uri: string; styleGenerated: number }[];
  labels: Label[];
  [more: string]: unknown;
}

export const offerTypes: readonly OptionRow[] = [
  [1, 'Discount', 'خصم'],
  [2, 'Buy 1 Get 1', 'اشترِ واحداً واحصل على آخر'],
  [3, 'Voucher', 'قسيمة'],
  [4, 'Bundle', 'باقة'],
];

type Row = readonly [
  sub: number,
  merchant: string,
  title: string,
  type: 1 | 2 | 3 | 4,
  price: number,
  percent: number,
  picture: string,
];

const rows: readonly Row[] = [
  [211, 'Saffron House', 'Mixed grill for two with salad and juice', 1, 140, 30, 'stuffed-flatbread'],
  [211, 'Saffron House', 'Any two curries for the price of one', 2, 55, 0, 'curry-rice'],
  [211, 'Bait Al Shorba', 'وجبة عائلية لأربعة أشخاص', 4, 180, 0, 'shallow-pan-of-food'],
  [211, 'Little Napoli', 'Second pizza free, every day', 2, 48, 0, 'pizza'],
  [211, 'Wave Sushi', 'Sushi boat with 32 pieces', 1, 190, 25, 'sushi'],
  [211, 'Burger Yard', 'Two burgers, fries and drinks', 4, 69, 0, 'hamburger'],
  [211, 'Green Plate', 'Salad bowl of your choice', 1, 42, 20, 'green-salad'],
  [212, 'Karak Corner', 'Buy one karak, get one', 2, 6, 0, 'teapot'],
  [212, 'Dune Coffee', 'Ten-cup card for flat white and latte', 3, 130, 0, 'hot-beverage'],
  [212, 'Dune Coffee', 'Breakfast for two at the Corniche', 1, 96, 35, 'croissant'],
  [212, 'Book & Bean', 'Cake and coffee, any afternoon', 4, 32, 0, 'shortcake'],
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

/** Merchants and the object on their sign. */
const logos: Record<string, string> = {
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
};
const merchants = Object.keys(logos);

export function makeOffers(people: readonly Person[], calendar: Calendar, dice: Dice): Offer[] {
  const owners = people.filter((person) => person.company);
  const gallery = new Gallery(dice);
  return rows.map(([sub, merchant, title, type, price, percent, picture], index) => {
    const offerId = 70001 + index * 3;
    const category = offerCategories.find(([, , , children]) => children.some(([child]) => child === sub))!;
    const subCategory = category[3].find(([child]) => child === sub)!;
    const agencyId = merchants.indexOf(merchant) + 1;
    const owner = owners[agencyId % owners.length]!;
    const isFeatured = dice.chance(0.35);
    const images = gallery.thing(picture, dice.whole(1, 3));
    const days = dice.whole(1, 35);
    return {
      offerId,
      title,
      description:
        'Show the claim in the app before you order. Not together with other offers. One claim for each visit.',
      termsAndConditions: 'Valid on all days but public holidays. Please book ahead at weekends.',
      category: { id: category[0], name: new Words(category[1], category[2]) },
      subCategory: { id: subCategory[0], name: words(subCategory) },
      offerType: { id: type, name: words(offerTypes[type - 1]!) },
      isMultiItems: type === 4 && dice.chance(0.4),
      isFeatured,
      isDorar: dice.chance(0.2),
      subscriptionTypeId: 5,
      price,
      voucherPrice: type === 3 ? Math.round(price * 0.75) : 0,
      discountPrice: type === 1 ? Math.round(price * (1 - percent / 100)) : 0,
      discountPercentage: percent,
      redemptionType: 1,
      redemptionLimit: dice.whole(1, 5),
      startDate: calendar.ago(days, dice),
      endDate: calendar.ago(-dice.whole(10, 90), dice),
      user: { id: owner.nextId, drupalUid: owner.uid },
      agency: {
        agencyId,
        agencyName: merchant,
        agencyEmail: owner.mail,
        agencyLogoUri: stored(`logo-${logos[merchant]}/1-1`),
        contactMobile: owner.phone,
        contactWhatsapp: owner.phone,
        createdAt: calendar.ago(400, dice),
      },
      contactMobile: owner.phone,
      contactWhatsapp: owner.phone,
      offerBranches: dice
        .shuffle(places)
        .slice(0, dice.whole(1, 4))
        .map((place, at) => ({
          id: offerId * 10 + at,
          branch: { id: agencyId * 1000 + place.area[0], name: merchant, locationName: words(place.area) },
        })),
      images: images.map((name, view) => ({
        offerImageId: offerId * 100 + view + 1,
        uri: stored(name),
        styleGenerated: 1,
      })),
      urls: [{ urlAlias: `/offers/${offerId}` }],
      labels: [
        ...(isFeatured ? [labels.featured] : []),
        ...(percent >= 40
          ? [
              {
                label: `${percent}% off`,
                color: '#C2410C',
                translation: { en: `${percent}% off`, ar: `خصم ${percent}%` },
              },
            ]
          : []),
      ],
    };
  });
}
