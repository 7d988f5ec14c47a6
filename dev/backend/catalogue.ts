import { jobRoles, offerCategories, propertyCategories, subCategories } from './data/categories';
import type { Market } from './market';
import type { OptionRow, Translation } from './words';

export interface Category {
  id: number;
  name: string;
  translation: Translation;
  count: number;
  children: number;
  purposeId?: number;
  state?: 'expanded';
  isDrupal8?: 0 | 1;
  priceType?: Record<string, Record<string, string>>;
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

const total = (nodes: readonly Category[]) => nodes.reduce((sum, one) => sum + one.count, 0);

/** Sellers of services name a price for these, not one for the whole job. */
const servicePrices = { 1: 'Fixed price', 2: 'Per hour', 3: 'Per visit' };

/** The categories with their live counts, in the order in which the home shows them. */
export function categories(market: Market): Category[] {
  const site = (category: number, rows: readonly OptionRow[]) =>
    rows.map((row) =>
      node(row, market.items.filter((item) => item.category_id === category && item.subcategory_id === row[0]).length),
    );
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
  const vehicles = site(100556, subCategories.vehicles).map((sub) =>
    sub.id === 11234
      ? { ...sub, count: cars }
      : sub.id === 100000031 || sub.id === 100000032
        ? { ...sub, count: 6 }
        : sub,
  );
  const offers = offerCategories.map(([id, en, ar, children]) =>
    node(
      [id, en, ar],
      market.offers.filter((offer) => offer.category.id === id).length,
      children.map((child) => node(child, market.offers.filter((offer) => offer.subCategory.id === child[0]).length)),
    ),
  );
  const tops: [OptionRow, Category[], isDrupal8: 0 | 1][] = [
    [[100556, 'Vehicles', 'مركبات'], vehicles, 0],
    [[100561, 'Properties', 'عقارات'], homes(100561), 0],
    [[7236, 'Mobile Phones & Tablets', 'هواتف وأجهزة لوحية'], site(7236, subCategories.mobiles), 0],
    [[100566, 'Items', 'أغراض'], site(100566, subCategories.items), 1],
    [[100576, 'Services', 'خدمات'], site(100576, subCategories.services), 1],
    [[7213, 'Classifieds', 'إعلانات مبوبة'], site(7213, subCategories.classifieds), 0],
    [[900000001, 'Jobs', 'وظائف'], jobs(market, 900000001), 0],
    [[900000002, 'Job Seekers', 'باحثون عن عمل'], jobs(market, 900000002), 0],
    [[102976, 'Commercial Properties', 'عقارات تجارية'], homes(102976), 0],
    [[7669, 'International Properties', 'عقارات دولية'], homes(7669), 0],
    [[102977, 'Zellora Rewards', 'مكافآت زيلورا'], offers, 0],
  ];
  return tops.map(([row, children, isDrupal8]) => ({
    ...node(row, total(children), children),
    isDrupal8,
    ...(row[0] === 100576 ? { priceType: Object.fromEntries(children.map((child) => [child.id, servicePrices])) } : {}),
  }));
}

/** The roles of a job category, each with the number of its ads. */
export const jobs = (market: Market, category: number): Category[] =>
  jobRoles.map(([id, en, ar]) =>
    node(
      [id, en, ar],
      market.items.filter((item) => item.category_id === category && item.subcategory_id === id).length,
    ),
  );

export function childrenOf(market: Market, category: number, parent: number): Category[] {
  const find = (nodes: readonly Category[]): Category | undefined => {
    for (const one of nodes) {
      const found = one.id === parent ? one : find(one.subCategories);
      if (found) return found;
    }
    return undefined;
  };
  const top = categories(market).find((one) => one.id === category);
  if (!top) return [];
  return (parent === category ? top : find(top.subCategories))?.subCategories ?? [];
}
