import { CATEGORIES_IDS as ids, NEXT_SHOWROOM_SUB_ID, SUB_CATEGORIES_IDS } from '@/config/CategoryConstants';
import { isShowroomCategory } from '@/config/FilterConstants';
import { jobRoles, offerCategories, propertyCategories, subCategories, topCategories } from './data/categories';
import { isOnSale } from './data/offers';
import { isActive, SHOWROOM_NAMES } from './data/siteAd';
import { LocalizedText, type OptionRow, type Translation } from './localization';
import type { MarketData } from './market';

export interface Category {
  id: number;
  name: string;
  translation: Translation;
  count: number;
  children: number;
  purposeId?: number;
  state?: 'expanded';
  isDrupal8?: 0 | 1;
  priceType?: Record<string, Record<string, LocalizedText>>;
  subCategories: Category[];
}

const toCategory = ([id, en, ar]: OptionRow, count: number, subCategories: Category[] = []): Category => ({
  id,
  name: en,
  translation: { en, ar },
  count,
  children: subCategories.length,
  subCategories,
});

/** The number of ads in all categories. Showrooms don't count, since they are companies. */
const sumCounts = (categories: readonly Category[]) =>
  categories.reduce((sum, { id, count }) => (isShowroomCategory(id) ? sum : sum + count), 0);

const servicePrices = {
  1: new LocalizedText('Fixed price', 'سعر ثابت'),
  2: new LocalizedText('Per hour', 'بالساعة'),
  3: new LocalizedText('Per visit', 'لكل زيارة'),
};

const countAds = ({ items }: MarketData, category: number, sub: number) =>
  items.filter((ad) => isActive(ad) && ad.category_id === category && ad.subcategory_id === sub).length;

/** The category tree, with the current number of ads in each category. */
export function categories(market: MarketData): Category[] {
  const toSiteCategories = (category: number, rows: readonly OptionRow[]) =>
    rows.map((row) => toCategory(row, countAds(market, category, row[0])));
  const toPropertyCategories = (top: number) =>
    propertyCategories
      .filter((group) => group.top === top)
      .map((group, index) => {
        const ads = market.homes.filter((home) => home.status === '1' && home.category.id === group.category[0]);
        const types = group.types.map((type) =>
          toCategory(type, ads.filter((home) => home.propertyType.id === type[0]).length),
        );
        return {
          ...toCategory(group.category, ads.length, types),
          purposeId: group.purpose,
          ...(index === 0 ? { state: 'expanded' as const } : {}),
        };
      });
  const carCount = market.cars.filter((car) => car.status === '1').length;
  const vehicles = toSiteCategories(ids.Vehicles, subCategories.vehicles).map((category) =>
    category.id === SUB_CATEGORIES_IDS.Cars
      ? { ...category, count: carCount }
      : isShowroomCategory(category.id)
        ? { ...category, count: getShowroomOwners(market, category.id).length }
        : category,
  );
  const onSale = market.offers.filter(isOnSale);
  const offers = offerCategories.map(([category, ...children]) =>
    toCategory(
      category,
      onSale.filter((offer) => offer.category.id === category[0]).length,
      children.map((child) => toCategory(child, onSale.filter((offer) => offer.subCategory.id === child[0]).length)),
    ),
  );
  const childrenByCategory: Record<number, Category[]> = {
    [ids.Vehicles]: vehicles,
    [ids.Properties]: toPropertyCategories(ids.Properties),
    [ids.MobileDevices]: toSiteCategories(ids.MobileDevices, subCategories.mobiles),
    [ids.Items]: toSiteCategories(ids.Items, subCategories.items),
    [ids.Services]: toSiteCategories(ids.Services, subCategories.services),
    [ids.Classifieds]: toSiteCategories(ids.Classifieds, subCategories.classifieds),
    [ids.Jobs]: jobs(market, ids.Jobs),
    [ids.JobSeeker]: jobs(market, ids.JobSeeker),
    [ids.CommercialProperties]: toPropertyCategories(ids.CommercialProperties),
    [ids.InternationalProperties]: toPropertyCategories(ids.InternationalProperties),
    [ids.ZelloraRewards]: offers,
  };
  return topCategories.map((row) => {
    const children = childrenByCategory[row[0]] ?? [];
    const priceType = Object.fromEntries(children.map(({ id }) => [id, servicePrices]));
    return {
      ...toCategory(row, sumCounts(children), children),
      isDrupal8: row[0] === ids.Items || row[0] === ids.Services ? 1 : 0,
      ...(row[0] === ids.Services ? { priceType } : {}),
    };
  });
}

export const getShowroomOwners = ({ people }: MarketData, sub: number) =>
  people.filter(({ name }) =>
    sub === NEXT_SHOWROOM_SUB_ID ? /Motors|Auto|Cars/.test(name) : Object.values(SHOWROOM_NAMES).includes(name),
  );

export const jobs = (market: MarketData, category: number): Category[] =>
  jobRoles.map(([role]) => toCategory(role, countAds(market, category, role[0])));

export function getChildCategories(market: MarketData, category: number, parent: number): Category[] {
  // Property categories and property types can have the same id: search the upper level first.
  const findParent = (categories: readonly Category[]): Category | undefined =>
    categories.find(({ id }) => id === parent) ??
    (categories.length ? findParent(categories.flatMap(({ subCategories }) => subCategories)) : undefined);
  const topCategory = categories(market).find((candidate) => candidate.id === category);
  if (!topCategory) return [];
  return (parent === category ? topCategory : findParent(topCategory.subCategories))?.subCategories ?? [];
}
