import { CATEGORIES_IDS as ids } from '@/config/CategoryConstants';
import type { SiteAdDetail } from '../records/adDetails';
import type { DetailTableRow, SiteAdResponse } from '../records/siteAds';

const FEATURE_FIELDS = ['car_features', 'property_features'];
const isFeature = ({ field = '' }: DetailTableRow) => FEATURE_FIELDS.includes(field.toLowerCase());

/** Categories whose drafts show their features apart from the other details. */
const DRAFTS_WITH_FEATURES: readonly unknown[] = [
  ids.Vehicles,
  ids.Properties,
  ids.Items,
  ids.CommercialProperties,
  ids.InternationalProperties,
];

/**
 * Converts an ad of the main site for its detail screen, with the features apart from the other details. The requested
 * `category_id` takes precedence, because that of a job or draft may be wrong.
 */
export function transformSiteDetail(
  { item, related_ads, related }: SiteAdResponse,
  { isDraft, category_id: requestedCategoryId }: { isDraft?: boolean; category_id?: number },
) {
  const id = item?.id || item?.draft_id;
  if (!item || !id) return undefined;
  const { details = [] } = item;
  const category_id = requestedCategoryId ?? item.category_id;
  const hasFeatures = !isDraft || DRAFTS_WITH_FEATURES.includes(category_id);
  const ad: SiteAdDetail = {
    ...item,
    id,
    category_id,
    // Published ads must not have a `draft_id`.
    draft_id: isDraft ? (item.draft_id ?? id) : undefined,
    details: hasFeatures ? details.filter((row) => !isFeature(row)) : details,
    featureArray: hasFeatures ? details.filter(isFeature) : [],
    relatedAds: isDraft ? [] : (related_ads ?? related ?? []),
  };
  return ad;
}
