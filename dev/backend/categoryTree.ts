import { CATEGORIES_IDS as ids, NEXT_SHOWROOM_SUB_ID, SUB_CATEGORIES_IDS } from '@/config/CategoryConstants';
import { isShowroomCategory } from '@/config/FilterConstants';
import { NEXT_AD_STATUS } from '@/config/VehiclesConstants';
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

/** Returns the sub-categories of a category whose ads are on the main site. */
const getSiteCategories = ({ items }: MarketData, category: number, rows: readonly OptionRow[]) =>
  rows.map((row) => {
    const [subcategory] = row;
    const ads = items.filter((ad) => isActive(ad) && ad.category_id === category && ad.subcategory_id === subcategory);
    return toCategory(row, ads.length);
  });

/** The sub-categories of jobs, or of job seekers, are the roles that people work in. */
export const getJobCategories = (market: MarketData, category: number): Category[] =>
  getSiteCategories(
    market,
    category,
    jobRoles.map(([role]) => role),
  );

/** Cars are on the vehicles back end, all other vehicles on the main site. */
const getVehicleCategories = (market: MarketData): Category[] =>
  getSiteCategories(market, ids.Vehicles, subCategories.vehicles).map((category) => {
    if (category.id === SUB_CATEGORIES_IDS.Cars)
      return { ...category, count: market.cars.filter((car) => car.status === NEXT_AD_STATUS.PUBLISHED).length };
    if (isShowroomCategory(category.id)) return { ...category, count: getShowroomOwners(market, category.id).length };
    return category;
  });

function getPropertyCategories({ homes }: MarketData, topCategory: number): Category[] {
  const publishedHomes = homes.filter((home) => home.status === NEXT_AD_STATUS.PUBLISHED);
  const groups = propertyCategories.filter(({ top }) => top === topCategory);
  return groups.map(({ category, types, purpose }, index) => {
    const homesInCategory = publishedHomes.filter((home) => home.category.id === category[0]);
    const children = types.map((type) =>
      toCategory(type, homesInCategory.filter((home) => home.propertyType.id === type[0]).length),
    );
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
  return offerCategories.map(([category, ...children]) => {
    const offersInCategory = offers.filter((offer) => offer.category.id === category[0]);
    const childCategories = children.map((child) =>
      toCategory(child, offers.filter((offer) => offer.subCategory.id === child[0]).length),
    );
    return toCategory(category, offersInCategory.length, childCategories);
  });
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
