import { type BackEnd, backEndOfFeatured } from '@/config/BackEnds';
import { CATEGORIES_IDS } from '@/config/CategoryConstants';
import { isRecord } from '../params';
import { offer } from './offers';
import { translation } from './options';
import { propertyAd } from './properties';
import { list, needed, number, type Read, type Reader, record, text, turned } from './readers';
import { type SiteItem, siteItem } from './siteAds';
import { vehicleAd } from './vehicles';

/** How each back end writes its ads, which say here from where they come. */
const ads = {
  '': turned(siteItem, (ad): SiteItem => ad),
  vehicles: turned(vehicleAd, (ad) => ({ ...ad, zelNextCategory: 'vehicles' as const })),
  properties: turned(propertyAd, (ad) => ({ ...ad, zelNextCategory: 'properties' as const })),
  rewards: turned(offer, (ad) => ({ ...ad, zelNextCategory: 'rewards' as const })),
} satisfies Record<BackEnd, Reader<unknown>>;
export type SentHomeAd = Read<(typeof ads)[BackEnd]>;

const row = (category?: number) => list<SentHomeAd>(ads[backEndOfFeatured(category)]);

/** By top category: the ads of each row come from the back end that serves it. */
const rows = record(Object.fromEntries(Object.values(CATEGORIES_IDS).map((id) => [id, row(id)])), row());
export type SentHomeRows = Read<typeof rows>;

const page = record({
  items: rows,
  categories: list(record({ id: needed(number), name: needed(text), translation })),
});
type FeaturedAds = Read<typeof page>;

/** The rows may also stand by themselves. */
export const featuredAds: Reader<FeaturedAds> = (sent) =>
  page(isRecord(sent) && !sent.items ? { ...sent, items: sent } : sent);

/** The whole home has rows; what comes without any, such as a message, is no home. */
export const wholeHome = turned(featuredAds, (home) => (Object.keys(home.items ?? {}).length ? home : undefined));
