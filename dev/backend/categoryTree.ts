import { CATEGORIES_IDS as ids, NEXT_SHOWROOM_SUB_ID, SUB_CATEGORIES_IDS } from '@/config/CategoryConstants';
import { isShowroomCategory } from '@/config/FilterConstants';
import { NEXT_AD_STATUS } from '@/config/VehiclesConstants';
import { jobRoles, offerCategories, propertyCategories, subCategories, topCategories } from './data/categories';
import { isOnSale } from './data/offers';
import { isActive, SHOWROOM_NAMES } from './data/siteAd';
import { LocalizedText, type OptionRow, type Translation } from './localization';
import type { MarketData } from './market';

const { PUBLISHED } = NEXT_AD_STATUS;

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

/** Showrooms don't count, since they are companies and not ads. */
function countAdsInCategories(categories: readonly Category[]) {
  let sum = 0;
  for (const { id, count } of categories) if (!isShowroomCategory(id)) sum += count;
  return sum;
}

const servicePrices = {
  1: new LocalizedText('Fixed price', 'سعر ثابت'),
  2: new LocalizedText('Per hour', 'بالساعة'),
  3: new LocalizedText('Per visit', 'لكل زيارة'),
};
/** The currency and unit of these prices, by the same ids. A fixed price has no unit. */
export const servicePriceMeasures: Record<string, LocalizedText> = {
  2: new LocalizedText('QAR / hour', 'QAR / ساعة'),
  3: new LocalizedText('QAR / visit', 'QAR / زيارة'),
};

/** Returns the sub-categories of a category whose ads are on the main site. */
function getSiteCategories({ items }: MarketData, category: number, rows: readonly OptionRow[]) {
  const ads = items.filter((ad) => isActive(ad) && ad.category_id === category);
  const countAds = ([id]: OptionRow) => ads.filter((ad) => ad.subcategory_id === id).length;
  return rows.map((row) => toCategory(row, countAds(row)));
}

/** The sub-categories of jobs, or of job seekers, are the roles that people work in. */
export function getJobCategories(market: MarketData, category: number): Category[] {
  const roles = jobRoles.map(([role]) => role);
  return getSiteCategories(market, category, roles);
}

/** Cars are on the vehicles back end, all other vehicles on the main site. */
function getVehicleCategories(market: MarketData): Category[] {
  const publishedCars = market.cars.filter((car) => car.status === PUBLISHED);
  return getSiteCategories(market, ids.Vehicles, subCategories.vehicles).map((category) => {
    if (category.id === SUB_CATEGORIES_IDS.Cars) return { ...category, count: publishedCars.length };
    if (isShowroomCategory(category.id)) return { ...category, count: getShowroomOwners(market, category.id).length };
    return category;
  });
}

function getPropertyCategories({ homes }: MarketData, topCategory: number): Category[] {
  const publishedHomes = homes.filter((home) => home.status === PUBLISHED);
  const groups = propertyCategories.filter(({ top }) => top === topCategory);
  return groups.map(({ category, types, purpose }, index) => {
    const [categoryId] = category;
    const homesInCategory = publishedHomes.filter((home) => home.category.id === categoryId);
    const countHomes = ([typeId]: OptionRow) =>
      homesInCategory.filter((home) => home.propertyType.id === typeId).length;
    const children = types.map((type) => toCategory(type, countHomes(type)));
    return {
      ...toCategory(category, homesInCategory.length, children),
      purposeId: purpose,
      // The app shows the types of the first category at once, and those of the others after a tap.
      ...(index === 0 ? { state: 'expanded' as const } : {}),
    };
  });
}

function getOfferCategories(market: MarketData): Category[] {
  const offers = market.offers.filter(isOnSale);
  const countInCategory = ([id]: OptionRow) => offers.filter(({ category }) => category.id === id).length;
  const countInSubCategory = ([id]: OptionRow) => offers.filter(({ subCategory }) => subCategory.id === id).length;
  return offerCategories.map(([category, ...children]) =>
    toCategory(
      category,
      countInCategory(category),
      children.map((child) => toCategory(child, countInSubCategory(child))),
    ),
  );
}

/** Returns the top categories with all categories below them, and the current number of ads in each. */
export function getCategoryTree(market: MarketData): Category[] {
  const childrenByCategory: Record<number, Category[]> = {
    [ids.Vehicles]: getVehicleCategories(market),
    [ids.Properties]: getPropertyCategories(market, ids.Properties),
    [ids.MobileDevices]: getSiteCategories(market, ids.MobileDevices, subCategories.mobiles),
    [ids.Items]: getSiteCategories(market, ids.Items, subCategories.items),
    [ids.Services]: getSiteCategories(market, ids.Services, subCategories.services),
    [ids.Classifieds]: getSiteCategories(market, ids.Classifieds, subCategories.classifieds),
    [ids.Jobs]: getJobCategories(market, ids.Jobs),
    [ids.JobSeeker]: getJobCategories(market, ids.JobSeeker),
    [ids.CommercialProperties]: getPropertyCategories(market, ids.CommercialProperties),
    [ids.InternationalProperties]: getPropertyCategories(market, ids.InternationalProperties),
    [ids.ZelloraRewards]: getOfferCategories(market),
  };
  return topCategories.map((row) => {
    const [id] = row;
    const children = childrenByCategory[id] ?? [];
    const priceTypesByChild = Object.fromEntries(children.map((child) => [child.id, servicePrices]));
    return {
      ...toCategory(row, countAdsInCategories(children), children),
      // The app sends this flag back with the ads that users post in these categories.
      isDrupal8: id === ids.Items || id === ids.Services ? 1 : 0,
      ...(id === ids.Services ? { priceType: priceTypesByChild } : {}),
    };
  });
}

/** Returns the companies of a showroom category. Car dealers are recognised by their names. */
export const getShowroomOwners = ({ people }: MarketData, showroomCategory: number) =>
  people.filter(({ name }) =>
    showroomCategory === NEXT_SHOWROOM_SUB_ID
      ? /Motors|Auto|Cars/.test(name)
      : Object.values(SHOWROOM_NAMES).includes(name),
  );

/** Returns the children of a top category, or of one of the categories directly below it. */
export function getChildCategories(market: MarketData, topCategoryId: number, parentId: number): Category[] {
  const topCategory = getCategoryTree(market).find(({ id }) => id === topCategoryId);
  const parent =
    parentId === topCategoryId ? topCategory : topCategory?.subCategories.find(({ id }) => id === parentId);
  return parent?.subCategories ?? [];
}
