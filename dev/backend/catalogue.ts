import { CATEGORIES_IDS as ids, NEXT_SHOWROOM_SUB_ID, SUB_CATEGORIES_IDS } from '@/config/CategoryConstants';
import { SHOWROOM_SUB_IDS } from '@/config/FilterConstants';
import { jobRoles, offerCategories, propertyCategories, subCategories, topCategories } from './data/categories';
import { isActive, showroomOf } from './data/item';
import { isOnSale } from './data/offers';
import type { Market } from './market';
import { type OptionRow, type Translation, Words } from './words';

export interface Category {
  id: number;
  name: string;
  translation: Translation;
  count: number;
  children: number;
  purposeId?: number;
  state?: 'expanded';
  isDrupal8?: 0 | 1;
  priceType?: Record<string, Record<string, Words>>;
  subCategories: Category[];
}

const node = ([id, en, ar]: OptionRow, count: number, subCategories: Category[] = []): Category => ({
  id,
  name: en,
  translation: { en, ar },
  count,
  children: subCategories.length,
  subCategories,
});

/** Showrooms are no ads. */
const total = (nodes: readonly Category[]) =>
  nodes.reduce((sum, { id, count }) => (SHOWROOM_SUB_IDS.includes(id) ? sum : sum + count), 0);

/** Sellers of services name a price for these, not one for the whole job. */
const servicePrices = {
  1: new Words('Fixed price', 'سعر ثابت'),
  2: new Words('Per hour', 'بالساعة'),
  3: new Words('Per visit', 'لكل زيارة'),
};

const adsIn = ({ items }: Market, category: number, sub: number) =>
  items.filter((item) => isActive(item) && item.category_id === category && item.subcategory_id === sub).length;

/** The categories with their live counts, in the order in which the home shows them. */
export function categories(market: Market): Category[] {
  const site = (category: number, rows: readonly OptionRow[]) =>
    rows.map((row) => node(row, adsIn(market, category, row[0])));
  const homes = (top: number) =>
    propertyCategories
      .filter((group) => group.top === top)
      .map((group, index) => {
        const ads = market.homes.filter((home) => home.status === '1' && home.category.id === group.category[0]);
        const types = group.types.map((type) =>
          node(type, ads.filter((home) => home.propertyType.id === type[0]).length),
        );
        return {
          ...node(group.category, ads.length, types),
          purposeId: group.purpose,
          ...(index === 0 ? { state: 'expanded' as const } : {}),
        };
      });
  const cars = market.cars.filter((car) => car.status === '1').length;
  const vehicles = site(ids.Vehicles, subCategories.vehicles).map((sub) =>
    sub.id === SUB_CATEGORIES_IDS.Cars
      ? { ...sub, count: cars }
      : SHOWROOM_SUB_IDS.includes(sub.id)
        ? { ...sub, count: showroomOwners(market, sub.id).length }
        : sub,
  );
  const onSale = market.offers.filter(isOnSale);
  const offers = offerCategories.map(([id, en, ar, children]) =>
    node(
      [id, en, ar],
      onSale.filter((offer) => offer.category.id === id).length,
      children.map((child) => node(child, onSale.filter((offer) => offer.subCategory.id === child[0]).length)),
    ),
  );
  const below: Record<number, Category[]> = {
    [ids.Vehicles]: vehicles,
    [ids.Properties]: homes(ids.Properties),
    [ids.MobileDevices]: site(ids.MobileDevices, subCategories.mobiles),
    [ids.Items]: site(ids.Items, subCategories.items),
    [ids.Services]: site(ids.Services, subCategories.services),
    [ids.Classifieds]: site(ids.Classifieds, subCategories.classifieds),
    [ids.Jobs]: jobs(market, ids.Jobs),
    [ids.JobSeeker]: jobs(market, ids.JobSeeker),
    [ids.CommercialProperties]: homes(ids.CommercialProperties),
    [ids.InternationalProperties]: homes(ids.InternationalProperties),
    [ids.ZelloraRewards]: offers,
  };
  return topCategories.map((row) => {
    const children = below[row[0]] ?? [];
    const priceType = Object.fromEntries(children.map(({ id }) => [id, servicePrices]));
    return {
      ...node(row, total(children), children),
      isDrupal8: row[0] === ids.Items || row[0] === ids.Services ? 1 : 0,
      ...(row[0] === ids.Services ? { priceType } : {}),
    };
  });
}

/** Who keeps a showroom of that sub-category. */
export const showroomOwners = ({ people }: Market, sub: number) =>
  people.filter(({ name }) =>
    sub === NEXT_SHOWROOM_SUB_ID ? /Motors|Auto|Cars/.test(name) : Object.values(showroomOf).includes(name),
  );

/** The roles of a job category, each with the number of its ads. */
export const jobs = (market: Market, category: number): Category[] =>
  jobRoles.map(([id, en, ar]) => node([id, en, ar], adsIn(market, category, id)));

export function childrenOf(market: Market, category: number, parent: number): Category[] {
  // Categories of properties and their types are numbered each from 1: the upper level goes first.
  const find = (nodes: readonly Category[]): Category | undefined =>
    nodes.find(({ id }) => id === parent) ??
    (nodes.length ? find(nodes.flatMap(({ subCategories }) => subCategories)) : undefined);
  const top = categories(market).find((one) => one.id === category);
  if (!top) return [];
  return (parent === category ? top : find(top.subCategories))?.subCategories ?? [];
}
