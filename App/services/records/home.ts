import { type BackEnd, getFeaturedAdsBackEnd } from '@/config/BackEnds';
import { CATEGORIES_IDS } from '@/config/CategoryConstants';
import { isPlainObject } from '../requestParams';
import { listedOfferSchema } from './offers';
import { translationSchema } from './options';
import { propertyAdSchema } from './properties';
import { array, type Infer, number, object, required, type Schema, string, transform } from './schema';
import { type ListedSiteAd, listedSiteAdSchema } from './siteAds';
import { vehicleAdSchema } from './vehicles';

/** Schemas of the home screen's ads; each adds the name of the back end that sent the ad. */
const adSchemas = {
  '': transform(listedSiteAdSchema, (ad): ListedSiteAd => ad),
  vehicles: transform(vehicleAdSchema, (ad) => ({ ...ad, zelNextCategory: 'vehicles' as const })),
  properties: transform(propertyAdSchema, (ad) => ({ ...ad, zelNextCategory: 'properties' as const })),
  rewards: transform(listedOfferSchema, (ad) => ({ ...ad, zelNextCategory: 'rewards' as const })),
} satisfies Record<BackEnd, Schema<unknown>>;
export type HomeAd = Infer<(typeof adSchemas)[BackEnd]>;

const createRowSchema = (category?: number) => array<HomeAd>(adSchemas[getFeaturedAdsBackEnd(category)]);

/** The rows of ads by top category. The back end that serves a category decides on the schema of its row. */
const rowsSchema = object(
  Object.fromEntries(Object.values(CATEGORIES_IDS).map((id) => [id, createRowSchema(id)])),
  createRowSchema(),
);
export type HomeAdsByCategory = Infer<typeof rowsSchema>;

const responseSchema = object({
  items: rowsSchema,
  categories: array(object({ id: required(number), name: required(string), translation: translationSchema })),
});
type FeaturedAds = Infer<typeof responseSchema>;

/** The rows may be sent without the surrounding `items`. */
export const featuredAdsSchema: Schema<FeaturedAds> = (input) =>
  responseSchema(isPlainObject(input) && !input.items ? { ...input, items: input } : input);

/**
 * Response for the whole home screen. Without any rows, for example with only an error message, it counts as failed.
 */
export const homeScreenSchema = transform(featuredAdsSchema, (response) =>
  Object.keys(response.items ?? {}).length ? response : undefined,
);
