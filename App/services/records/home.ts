import { type BackEndId, getFeaturedAdsBackEndId } from '@/config/BackEnds';
import { CATEGORIES_IDS } from '@/config/CategoryConstants';
import { isPlainObject } from '../requestParams';
import { type ListedMainSiteAd, listedMainSiteAdSchema } from './mainSiteAds';
import { listedOfferSchema } from './offers';
import { translationSchema } from './options';
import { propertyAdSchema } from './properties';
import { array, type Infer, number, object, objectsOnly, required, type Schema, string, transform } from './schema';
import { vehicleAdSchema } from './vehicles';

/**
 * Maps each back end to the schema of its ads on the home screen. The schemas add `zelNextCategory`, the id of the back
 * end, except for ads of the main site.
 */
const adSchemas = {
  '': transform(listedMainSiteAdSchema, (ad): ListedMainSiteAd => ad),
  vehicles: transform(vehicleAdSchema, (ad) => ({ ...ad, zelNextCategory: 'vehicles' as const })),
  properties: transform(propertyAdSchema, (ad) => ({ ...ad, zelNextCategory: 'properties' as const })),
  rewards: transform(listedOfferSchema, (ad) => ({ ...ad, zelNextCategory: 'rewards' as const })),
} satisfies Record<BackEndId, Schema<unknown>>;
export type HomeAd = Infer<(typeof adSchemas)[BackEndId]>;

const createRowSchema = (category?: number) => array<HomeAd>(adSchemas[getFeaturedAdsBackEndId(category)]);

const rowSchemasByCategory = Object.fromEntries(Object.values(CATEGORIES_IDS).map((id) => [id, createRowSchema(id)]));
/** For the row "featured", which belongs to no category, and for unknown rows. Their ads come from the main site. */
const featuredRowSchema = createRowSchema();
/** Maps the ids of top-level categories to rows of ads. The schema of a row depends on the category's back end. */
const rowsSchema = object({ ...rowSchemasByCategory, featured: featuredRowSchema }, objectsOnly(featuredRowSchema));
export type HomeAdsByCategory = Infer<typeof rowsSchema>;

const responseSchema = object({
  items: rowsSchema,
  categories: array(object({ id: required(number), name: required(string), translation: translationSchema })),
});
type FeaturedAds = Infer<typeof responseSchema>;

/** Accepts rows of ads in `items`, or directly at the top level of the response, beside other fields. */
export const featuredAdsSchema: Schema<FeaturedAds> = (input) => {
  if (!isPlainObject(input) || input.items) return responseSchema(input);
  const rows = Object.entries(input).filter(([, value]) => Array.isArray(value));
  return responseSchema({ ...input, items: Object.fromEntries(rows) });
};

/** Rejects a response without any rows, such as an error message. The request then counts as failed. */
export const homeScreenSchema = transform(featuredAdsSchema, (response) =>
  Object.keys(response.items ?? {}).length ? response : undefined,
);
