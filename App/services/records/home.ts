import { type BackEnd, getFeaturedAdsBackEnd } from '@/config/BackEnds';
import { CATEGORIES_IDS } from '@/config/CategoryConstants';
import { isPlainObject } from '../requestParams';
import { type ListedMainSiteAd, listedMainSiteAdSchema } from './mainSiteAds';
import { listedOfferSchema } from './offers';
import { translationSchema } from './options';
import { propertyAdSchema } from './properties';
import { array, type Infer, number, object, required, type Schema, string, transform } from './schema';
import { vehicleAdSchema } from './vehicles';

/**
 * Schemas of the home screen's ads, by back end. They add the back end's name as `zelNextCategory`, which ads of the
 * main site don't have.
 */
const adSchemas = {
  '': transform(listedMainSiteAdSchema, (ad): ListedMainSiteAd => ad),
  vehicles: transform(vehicleAdSchema, (ad) => ({ ...ad, zelNextCategory: 'vehicles' as const })),
  properties: transform(propertyAdSchema, (ad) => ({ ...ad, zelNextCategory: 'properties' as const })),
  rewards: transform(listedOfferSchema, (ad) => ({ ...ad, zelNextCategory: 'rewards' as const })),
} satisfies Record<BackEnd, Schema<unknown>>;
export type HomeAd = Infer<(typeof adSchemas)[BackEnd]>;

const createRowSchema = (category?: number) => array<HomeAd>(adSchemas[getFeaturedAdsBackEnd(category)]);

/** Rows of ads by top category. The schema of a row depends on the back end that serves the category. */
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

/** Also accepts a response that has the rows at the top level instead of in `items`. */
export const featuredAdsSchema: Schema<FeaturedAds> = (input) =>
  responseSchema(isPlainObject(input) && !input.items ? { ...input, items: input } : input);

/**
 * Response for the whole home screen. If it has no rows, for example only an error message, the request counts as
 * failed.
 */
export const homeScreenSchema = transform(featuredAdsSchema, (response) =>
  Object.keys(response.items ?? {}).length ? response : undefined,
);
