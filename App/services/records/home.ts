import { type BackEnd, backEndOfFeatured } from '@/config/BackEnds';
import { CATEGORIES_IDS } from '@/config/CategoryConstants';
import { isRecord } from '../params';
import { offer } from './offers';
import { translation } from './options';
import { propertyAd } from './properties';
import { list, needed, number, type Read, type Reader, record, text, turned } from './readers';
import { type SiteItem, siteItem } from './siteAds';
import { vehicleAd } from './vehicles';

/** Schemas of the home screen's ads; each adds the name of the back end that sent the ad. */
const adSchemas = {
  '': turned(siteItem, (ad): SiteItem => ad),
  vehicles: turned(vehicleAd, (ad) => ({ ...ad, zelNextCategory: 'vehicles' as const })),
  properties: turned(propertyAd, (ad) => ({ ...ad, zelNextCategory: 'properties' as const })),
  rewards: turned(offer, (ad) => ({ ...ad, zelNextCategory: 'rewards' as const })),
} satisfies Record<BackEnd, Reader<unknown>>;
export type SentHomeAd = Read<(typeof adSchemas)[BackEnd]>;

const createRowSchema = (category?: number) => list<SentHomeAd>(adSchemas[backEndOfFeatured(category)]);

/** The rows of ads by top category. The back end that serves a category decides on the schema of its row. */
const rowsSchema = record(
  Object.fromEntries(Object.values(CATEGORIES_IDS).map((id) => [id, createRowSchema(id)])),
  createRowSchema(),
);
export type SentHomeRows = Read<typeof rowsSchema>;

const responseSchema = record({
  items: rowsSchema,
  categories: list(record({ id: needed(number), name: needed(text), translation })),
});
type FeaturedAds = Read<typeof responseSchema>;

/** The rows may be sent without the surrounding `items`. */
export const featuredAds: Reader<FeaturedAds> = (input) =>
  responseSchema(isRecord(input) && !input.items ? { ...input, items: input } : input);

/**
 * Response for the whole home screen. Without any rows, for example with only an error message, it counts as failed.
 */
export const wholeHome = turned(featuredAds, (response) =>
  Object.keys(response.items ?? {}).length ? response : undefined,
);
